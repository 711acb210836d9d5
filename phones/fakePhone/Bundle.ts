import {existsSync, readFileSync} from 'node:fs';
import {SourceMap} from 'node:module';
import vm from 'node:vm';

/** A phone's JavaScript bundle, compiled once for all phones that run it. */
export class Bundle {
  readonly script: vm.Script;
  private sourceMap?: SourceMap;

  constructor(private readonly file: string) {
    this.script = new vm.Script(readFileSync(file, 'utf8'), {filename: 'bundle'});
  }

  /** Replaces the bundle's positions in a stack trace by those in the sources. */
  symbolicate(stack: string) {
    if (!existsSync(`${this.file}.map`)) return stack;
    return stack.replace(/bundle:(\d+):(\d+)/g, (position, line, column) => {
      this.sourceMap ??= new SourceMap(JSON.parse(readFileSync(`${this.file}.map`, 'utf8')));
      const origin = this.sourceMap.findOrigin(Number(line), Number(column));
      return 'fileName' in origin ? `${origin.fileName.replace(/^\//, '')}:${origin.lineNumber}` : position;
    });
  }
}
