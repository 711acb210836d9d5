/*
 * Lets an employer put a purchase order on an invoice, change the order's number and files, and
 * take it off an invoice again. The state keeps no list of orders: an order lives on the invoices
 * that carry it, so findOrder looks through the employer's invoices and saveOrder writes a changed
 * order back to them. Several invoices can share one order, and an order that no invoice carries
 * any more can't be found.
 */
import {z} from 'zod';
import {id, text} from '../frame/fields';
import {refuse} from '../frame/refuse';
import {route} from '../frame/route';
import type {Account} from '../state/accounts';
import {filesOfGroup} from '../state/files';
import type {State} from '../state/state';
import {ownInvoice} from '../world/invoiceRules';
import {newId} from '../world/jobRules';
import type {Invoice} from '../world/records';

type PurchaseOrder = NonNullable<Invoice['purchaseOrder']>;

const purchaseOrderNumber = text.min(1).max(30);

/**
 * Compares employerId first, so the same number used by two employers means two separate orders.
 * Gives undefined when no invoice fits.
 */
const findOrder = (state: State, account: Account, isWanted: (order: PurchaseOrder) => boolean) =>
  state.invoices.find(
    ({employerId, purchaseOrder}) => employerId === account.id && purchaseOrder && isWanted(purchaseOrder),
  )?.purchaseOrder;

/** Adds the group's files to the order, and hands it to every invoice that carries it. */
function saveOrder(state: State, account: Account, order: PurchaseOrder, groupId = 0) {
  // Group 0 stands for no group and skips this check, which runs before anything is written.
  if (groupId && !state.groups.some((group) => group.id === groupId && group.ownerId === account.id))
    refuse('attachmentGroupId: there is no such group');
  // New files go in front, and a FileID already on the order is not added twice: files 8 and 9
  // added to an order with 7 and 8 give 9, 7, 8.
  const added = filesOfGroup(state, groupId).filter((file) => !order.files.some(({FileID}) => FileID === file.FileID));
  const saved = {...order, files: [...added, ...order.files]};
  // Invoices are matched by order id, so a new number or file shows on all of them. A freshly
  // created order is on no invoice yet, which is why the create route assigns the returned order
  // itself.
  for (const invoice of state.invoices) if (invoice.purchaseOrder?.id === order.id) invoice.purchaseOrder = saved;
  return saved;
}

export const purchaseOrderRoutes = [
  route(
    'POST employer/purchaseorder/create/',
    {
      who: 'employer',
      body: {
        purchaseOrderNumber,
        jobId: id,
        freelancerId: id,
        invoiceId: id,
        attachmentGroupId: id,
        isPrimary: z.literal(false),
      },
    },
    ({state, account, body}) => {
      const invoice = ownInvoice(state, account, body.invoiceId);
      if (invoice.jobId !== body.jobId || invoice.ruvoId !== body.freelancerId)
        refuse("jobId, freelancerId: are not the invoice's");
      // A number that the employer has used before is the same order.
      const known = findOrder(state, account, ({number}) => number === body.purchaseOrderNumber);
      const order = known ?? {id: newId(state), number: body.purchaseOrderNumber, files: []};
      invoice.purchaseOrder = saveOrder(state, account, order, body.attachmentGroupId);
    },
  ),

  route(
    'PUT employer/purchaseorder/updatepurchaseordernumber/{orderId}',
    {
      who: 'employer',
      path: {orderId: id},
      body: {deletedFileIds: z.array(id), attachmentGroupId: z.int().positive().optional(), purchaseOrderNumber},
    },
    ({state, account, path, body}) => {
      const order = findOrder(state, account, (one) => one.id === path.orderId) ?? refuse('Purchase order not found');
      // Deletions come before saveOrder adds the group, so a file named in both ends up on the
      // order.
      const files = order.files.filter(({FileID}) => !body.deletedFileIds.includes(FileID));
      saveOrder(state, account, {...order, number: body.purchaseOrderNumber, files}, body.attachmentGroupId);
    },
  ),

  route(
    'PUT employer/purchaseorder/removeinvoicepurchaseorder/{invoiceId}',
    {who: 'employer', path: {invoiceId: id}},
    ({state, account, path}) => {
      // Other invoices with the same order keep it.
      ownInvoice(state, account, path.invoiceId).purchaseOrder = undefined;
    },
  ),
];
