using System.Runtime.CompilerServices;
using marro.src.account;
using ravirorade.menus.prompts;
using Services;
using Stage;
using tricks.match;
using Vesk.utils.ids;
using zyv.core.ui.prompt.prompts;

namespace Tests;

/// <summary>Mira, who has two devices. Of the controls on the screen she presses the first that leads where she wants to go.</summary>
public abstract partial class OnlineEveningTest : OnlineGameTest
{
    private const float SecondsBetweenLooks = 0.2f;

    /// <summary>More than the longest outage and all that may have to time out after it.</summary>
    private const float Patience = 400;

    private static readonly string[] Onwards = ["OK", "Back to the table", "Play now", "Your turn", "Play online"];
    private static readonly string[] GivingUp = [.. Onwards, "Give up", "Call it off", "Settings"];
    private static readonly string[] Curiously = ["OK", "Finished: see the result", "Play online"];
    private static readonly string[] Homewards = ["OK", "Back to the menu", "Not now", "back", "close"];

    /// <summary>The friends' ends of all tables of this evening.</summary>
    private readonly List<PeerMatch> tables = [];

    /// <summary>How games have ended, by the words that she has read.</summary>
    private readonly HashSet<string> told = [];

    /// <summary>Those on which she has signed in.</summary>
    private readonly HashSet<bool> knownDevices = [];

    private bool hasPhone;
    private string drawer = null!;
    private float now;
    private int answers;
    private int passwordsAskedAgain;

    private protected Outage Outage { get; set; } = null!;

    protected static bool IsOnline => AccountUtils.IsLoggedIn() && Prompts.OfType<OnlineMatchesPrompt>().Any();

    protected bool HasReadOfAnEnd => told.Count > 0;

    protected int CardsInHand => Game.IsAtTable && Game.Choice is not null ? TricksEntities.Find().GetPlayerPile(0, "Hand")!.Children.Count : int.MaxValue;

    [SetUp]
    public void TakePC()
    {
        told.Clear();
        knownDevices.Clear();
        (hasPhone, now, passwordsAskedAgain) = (false, 0, 0);
        drawer = Directory.CreateTempSubdirectory("phone-").FullName;
    }

    [TearDown]
    public void EndEvening()
    {
        tables.ForEach(static table => table.Dispose());
        tables.Clear();
        Directory.Delete(drawer, recursive: true);
    }

    protected static void Note(string what) => TestContext.Out.WriteLine(what.Replace('\n', ' '));

    protected PeerMatch SeatFriend(Peer friend, GameID game)
    {
        tables.Add(friend.Play(game));
        return tables[^1];
    }

    /// <summary>Until she has played so many, or the game is over.</summary>
    protected void Play(PeerMatch table, int cards)
    {
        Go(() => GameAtTable == table.GameID);
        answers = 0;
        Go(() => (answers >= cards && Game.Choice is not null) || table.Results is not null);
    }

    protected void GiveUp(PeerMatch table) => Go(() => table.Results is not null, GivingUp);

    /// <summary>She sees how her games have ended, even if her other device has shown it.</summary>
    protected void LookIn()
    {
        Go(static () => IsOnline);
        Wait(5, Curiously);
    }

    /// <summary>She stays for as long as the game may take to tell a service again what that has missed.</summary>
    protected void LookInOnceAllIsWell()
    {
        Go(() => !Outage.IsRunning, Homewards);
        if (told.Count < tables.Count)
            LookIn();
        Go(static () => IsOnline);
        Wait(70);
        GoHome();
    }

    protected void GoHome() => Go(() => Game.IsAtLandingMenu, Homewards);

    /// <summary>The files of the other one lie in a drawer meanwhile.</summary>
    protected void ChangeDevice(Action? meanwhile = null)
    {
        hasPhone = !hasPhone;
        Note($"She takes her {(hasPhone ? "phone" : "PC")}");
        Restart(() =>
        {
            var hand = $"{drawer}-hand";
            Directory.Move(Game.Folder, hand);
            Directory.Move(drawer, Game.Folder);
            Directory.Move(hand, drawer);
            meanwhile?.Invoke();
        });
    }

    protected void Go(Func<bool> isThere, string[]? ways = null, [CallerArgumentExpression(nameof(isThere))] string goal = "")
    {
        for (var end = now + Patience; !isThere(); Pass())
        {
            Assert.That(now, Is.LessThan(end), $"No way led to {goal}. The screen says: {string.Join(" | ", Words)}");
            Act(ways ?? Onwards);
        }
    }

    protected void Wait(float seconds, string[]? ways = null)
    {
        for (var end = now + seconds; now < end; Pass())
            Act(ways ?? []);
    }

    private void Pass()
    {
        Host.RunSeconds(SecondsBetweenLooks);
        now += SecondsBetweenLooks;
        Outage.Pass(SecondsBetweenLooks);
        if (AccountUtils.IsLoggedIn())
            knownDevices.Add(hasPhone);
    }

    private void Act(string[] ways)
    {
        if (IsInputBlocked || ways is [] || (ways == Homewards && Game.IsAtLandingMenu))
            return;

        switch (Prompts.LastOrDefault(static prompt => !prompt.Resolved))
        {
            case LoginPrompt:
                passwordsAskedAgain += knownDevices.Contains(hasPhone) ? 1 : 0;
                FillIn(Words.Contains(Email) ? [Password] : [Email, Password]);
                break;
            case EulaPrompt:
                Press("I accept the terms of use");
                Press("Continue");
                break;
            case EndOfRoundPrompt:
                Game.DismissPrompts();
                break;
            case EndOfGamePrompt summary when OnScreen.Control("Back to the menu") is { } back:
                Hear(EndOf(summary.Results, summary.Quitter));
                Press(back);
                break;
            case null when Game.Choice is { } choice && !ways.Contains("Settings"):
                answers++;
                Game.Answer(choice.AvailableSelections[0]);
                break;
            default:
                Follow(ways);
                break;
        }
    }

    private void Follow(string[] ways)
    {
        if (ways.Select(OnScreen.Control).FirstOrDefault(static control => control is not null) is not { } way)
            return;
        foreach (var end in Words.Select(static words => words.Split([',', '.'])[0]).Where(static words => words.EndsWith("has given up") || words.StartsWith("You have given up")))
            Hear(end);
        Press(way);
    }

    private void Hear(string end)
    {
        if (told.Add(end))
            Note($"She reads: {end}");
    }
}
