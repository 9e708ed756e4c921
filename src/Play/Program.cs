return Vell.Client.Game.Run(args);
