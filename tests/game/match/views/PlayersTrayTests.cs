/*
 * Checks which tray lies on the table, by the level achieved, the tray chosen and the kind of
 * match. The first test looks after each frame and gathers the trays seen, so that a wrong one
 * shows up even if it lies there for a moment. The second leaves a game, changes the choice and
 * resumes. Both write the choice to the account's preferences before the table is built.
 */
using ravirorade.match.commands;
using ravirorade.vesk.data;
using Stage;
using Stage.UI;
using Tricks.Solo;
using Tricks.Table;
using vorn.src.challenges;
using vorn.src.level;
using vorn.src.preferences;
using zyv.core;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class PlayersTrayTests : OnlineMatchTest
{
    /// <summary>
    /// Stands for a tray that is not in the list of levels.
    /// </summary>
    private const int OfNoLevel = 0;

    private static InstantiateByLevel Place => Scenes.Find<InstantiateByLevel>()!;

    /// <summary>The level whose tray lies on the table, if there is any yet.</summary>
    private static int? Shown => Place.Instantiated ? Place.targetList.Find(static entry => entry.Target == Place.Prefab)?.Level ?? OfNoLevel : null;

    /// <summary>
    /// Only a fully opaque spinner counts as shut. While it fades, the table behind it can be seen.
    /// </summary>
    private static bool IsCurtainShut => Scenes.FindAll<CanvasGroup>().Exists(static group => group.Alpha == 1 && group.Name.StartsWith(nameof(FlavoredSpinner)));

    /// <summary>
    /// In these cases -1 leaves the tray to the level achieved, and another listed number overrules
    /// it: with 8 achieved, -1 gives tray 3 and 2 gives tray 2. An unknown number, or a match for
    /// two, gives the tray of no level.
    /// </summary>
    [TestCase("solo", 0, -1, 1)]
    [TestCase("solo", 8, -1, 3)]
    [TestCase("solo", 8, 2, 2)]
    [TestCase("solo", 8, 99, OfNoLevel, Description = "rubbish")]
    [TestCase("tutorial", 29, -1, 6)]
    [TestCase("for two", 29, 5, OfNoLevel)]
    [TestCase("online", 14, -1, 4)]
    public void It_lies_there_for_as_long_as_the_table_can_be_seen(string match, int achieved, int chosen, int expected)
    {
        BeginMatch();
        var store = Finder.FindOrThrow<Challenges>();
        store.CheatChallengeProgress(int.MaxValue, 1, achieved);
        store.MarkAllProgressAsChecked();
        Prefs.SetLastAccountInt(Challenges.TrayKey, chosen);
        (Host.SkipsAnimations, Host.FrameLength) = (false, 1 / 60f);
        HashSet<int?> seen = [];
        // Looks after the frame has run, and only while there is a table and no shut curtain. A
        // visible table without a tray adds null to the set.
        Host.AroundEachFrame = frame =>
        {
            frame();
            if (Scenes.Find<TableLook>() is not null && !IsCurtainShut)
                seen.Add(Shown);
        };

        if (match == "online")
            Game.Run(new PlayVeskOnlineMatch(Session, isRejoin: false, ZOVMatchTypes.CasualType, retries: 0));
        else
            Game.Start(match switch { "solo" => Setups.Solo(), "tutorial" => Setups.Tutorial(), _ => Setups.PassAndPlay() });
        Host.RunSeconds(1);
        Game.Leave();

        // Exactly one value may have been seen. A tray that was swapped or came late adds a
        // second, and a table never seen leaves the set empty, so both fail.
        Assert.That(seen, Is.EqualTo([expected]));
    }

    [Test]
    public void A_game_that_waited_goes_on_upon_the_tray_that_was_chosen_meanwhile()
    {
        Start();
        Game.Start(Setups.Solo());
        Assert.That((Game.RunToChoice(), Shown), Is.EqualTo((true, 1)));
        Game.Leave();
        // Changed while the game waits in its save, so the tray must be chosen anew on resuming
        // and not kept from the first start.
        Prefs.SetLastAccountInt(Challenges.TrayKey, 4);

        Game.Start(Setups.Solo());

        Assert.That(Shown, Is.EqualTo(4));
    }
}
