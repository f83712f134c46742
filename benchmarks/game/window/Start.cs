namespace Benchmarks.game;

/// <summary>
/// Watches the game from outside, as a player meets it: from starting the program to the first picture on the screen, on to
/// the landing menu with the splash clicked away, and then what that menu costs while nobody touches it.
/// </summary>
public sealed class Start : IBenchmark
{
    private const int Starts = 11;

    public string Name => "start";

    public string Summary => "the real window: time to the first picture and to the menu, memory and processor at rest (Linux, after ./play)";

    public void Run()
    {
        if (!WatchedGame.CanBeStarted())
            return;

        var menu = LandingMenu.Survey();
        Console.WriteLine($"{menu.Frames} frames from the first picture until the menu is there, if none is late");

        var starts = Enumerable.Range(0, Starts).Select(_ => TimeOneStart(menu)).ToList();
        var firstPicture = Report("first picture", starts.Select(start => start.FirstPicture));
        var firstClick = Report("first click in the menu", starts.Select(start => start.FirstClick));

        var withMusic = AtRest(menu, soundDriver: "dummy");
        Console.WriteLine($"with music on the dummy sound driver: {withMusic.Megabytes} MB and {withMusic.Load:0.00 %} of a core");

        var (megabytes, load) = AtRest(menu, soundDriver: null);
        Console.WriteLine($"{firstPicture:0} ms to the first picture, {firstClick:0} ms to the landing menu, {megabytes} MB and {load:0.00 %} of a core at rest");
    }

    private static (TimeSpan FirstPicture, TimeSpan FirstClick) TimeOneStart(LandingMenu menu)
    {
        using var game = new WatchedGame(soundDriver: null);
        var firstPicture = game.AwaitFirstPicture();

        // The clicks that skip the splash go where the menu will have its button. One of them was taken, the last at the latest.
        game.ClickUntil(menu.Quit, display => menu.Menu.IsComing(display) || menu.QuitQuestion.IsOn(display));
        var firstClick = game.Click(menu.Quit);
        Soundness.Check(game.Await(menu.QuitQuestion.IsOn), "the menu was there but took no click");
        return (firstPicture, firstClick);
    }

    private static (long Megabytes, double Load) AtRest(LandingMenu menu, string? soundDriver)
    {
        using var game = new WatchedGame(soundDriver);
        Soundness.Check(game.Await(menu.Menu.IsOn), "the splash did not lead to the menu");
        return game.MeasureAtRest();
    }

    /// <returns>The median, in milliseconds.</returns>
    private static double Report(string what, IEnumerable<TimeSpan> times)
    {
        var sorted = times.Select(time => time.TotalMilliseconds).Order().ToList();
        Console.WriteLine($"{what} of {Starts} starts: {string.Join(", ", sorted.Select(time => $"{time:0}"))} ms");
        return sorted[Starts / 2];
    }
}
