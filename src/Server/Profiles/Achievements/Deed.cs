namespace Vell.Server;

/// <summary>What the achievements count. Each has one in bronze, silver and gold: its number, plus ten, plus twenty.</summary>
enum Deed { Hand, Win, BigWin, Streak, SitAndGoWin, ShowdownWin, SideBetWin, HouseWin, StrongWin, AllInWin }
