using Services;

const int fixedPort = 5213;

using var services = new StandIn(fixedPort, console: Console.Out);
Console.WriteLine("The services are running. Put these lines into game/content/game.cfg, and start the game with ./play:\n");
foreach (var (key, value) in services.Configuration)
    Console.WriteLine($"{key} = {value}");
Console.WriteLine("\nE-mails appear below. All accounts are forgotten when this program ends (Ctrl+C).\n");
services.WaitForEnd();
