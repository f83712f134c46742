using Services;

const int port = 5213;

try
{
    // An alert would lie over the first menu of each new player.
    using var services = new StandIn(port, console: Console.Out) { News = SampleNews.FeedWithoutAlert };
    Console.WriteLine("The services are running. Put these lines into game/content/game.cfg, and start the game with ./play:\n");
    foreach (var (key, value) in services.Configuration)
        Console.WriteLine($"{key} = {value}");
    Console.WriteLine("\nE-mails appear below. All accounts are forgotten when this program ends (Ctrl+C).\n");
    services.WaitForEnd();
    return 0;
}
catch (IOException)
{
    Console.Error.WriteLine($"Port {port} is taken. Do the services run already?");
    return 1;
}
