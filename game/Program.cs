return Tricks.GameProgram.Run(args, showpieces: [], show: static _ => { });
