export default {openCropper: jest.fn()};
