/*
 * Checks three menus on the way into a game: the home screen, the list of campaigns and the names
 * for several players at one device. Each test sets the stored preference or save first and shows
 * the menu afterwards, because showing is when the menu reads it. The campaign list gets its
 * progress from an overridden method, so no played games are needed, and its buttons are made from
 * a small template built here.
 */
using marro;
using Stage;
using Stage.Animation;
using Stage.UI;
using Tests.ui.dialogs;
using vorn.src.menus;
using vorn.src.preferences;
using zyv.core.match;

namespace Tests.older;

public sealed class GameSelectMenusTests : DialogTest
{
    [TestCase(true, "Demo")]
    [TestCase(false, "Home")]
    public void A_demo_has_a_home_screen_of_its_own(bool isDemo, string expected)
    {
        Prefs.DemoBuild.SetWithoutSave(isDemo);
        var home = Add("Home", new GameSelectMenu());
        var demo = Add("Demo", new GameSelectMenuDemo());
        // The ordinary home is the one asked to show in both cases; in a demo it must end with the
        // demo's home showing and itself gone.
        Assert.That(After(() => home.StartRoutine(home.Show())), Is.EqualTo(expected));
        Assert.That((home.IsLive(), demo.IsLive()), Is.EqualTo((!isDemo, isDemo)));
    }

    [TestCase(-1, "1 locked, 2 locked, 12 locked")]
    [TestCase(2, "1 won, 2 open, 12 locked")]
    public void Campaigns_open_one_after_another_also_when_they_are_shown_again(int progression, string expected)
    {
        Managers.Add(new SaveMetaDataProvider()).Init();
        Managers.Add<PoolManager>();
        var menu = Add("Campaigns", new Campaigns { Progression = progression, scenarioKeys = [1, 2, 12], buttonPrefab = CampaignTemplate() });
        menu.gameObject.Add(new SceneObject("Rows") { (menu.buttonContainer = new PoolableItem()) });
        // The second round shows that reopening neither doubles the rows nor keeps stale states:
        // the list must still have three entries, not six.
        for (var showing = 0; showing < 2; showing++)
        {
            After(() => menu.StartRoutine(menu.Show()));
            Assert.That(string.Join(", ", menu.buttonContainer.gameObject.GetAllBelow<SinglePlayerCampaignButton>().Select(Describe)), Is.EqualTo(expected));
        }

        static string Describe(SinglePlayerCampaignButton campaign)
        {
            // Completed is asked first, so a won campaign is called won whether or not its button
            // can be pressed. With progression 2, campaign 1 is won, 2 is open and 12 stays
            // locked; with -1 even the first is locked.
            var state = campaign.animator.GetBool("Completed") ? "won" : campaign.Get<Button>()!.Interactable ? "open" : "locked";
            return $"{campaign.text!.Text.Replace("campaign.game", "").Replace(".title", "")} {state}";
        }
    }

    [Test]
    public void Players_at_one_device_are_called_as_they_were_last_time()
    {
        TextField[] names = [new(), new()];
        Toggle[] counts = [new(), new()];
        SceneObject[] players = [new(), new(), new()];
        var dialog = Add("Names", new PassAndPlayNameDialog
        {
            names = names, selectables = players, playerCountToggles = [new() { Toggle = counts[0], Count = 1 }, new() { Toggle = counts[1], Count = 4 }],
        });
        foreach (var control in (Component[])[.. names, .. counts])
            dialog.gameObject.Add(new SceneObject { control });

        // The scene begins with another number of players than the last game had.
        counts[0].IsOn = true;
        // The handlers are attached after the first toggle was switched on, so that this starting
        // state does not reach the dialog as a player's choice.
        foreach (var count in counts)
            count.onChanged.Add(_ => dialog.Event_NumPlayersChanged(count));

        dialog.SaveUsernamesForSlot(["Mira", "", "", ""]);
        Shown(dialog);
        // The second name was stored empty, so its field falls back to the default text for player
        // two. Four entries were stored, so the toggle that counts 4 is on in place of the one
        // that counts 1.
        Assert.That(names.Select(name => name.Text), Is.EqualTo(new[] { "Mira", "multiplayer.passandplay.player2" }));
        Assert.That(counts.Select(count => count.IsOn), Is.EqualTo(new[] { false, true }));

        counts[0].IsOn = true;
        // Switching the toggle raises its change event, and through the handler the dialog hides
        // the second player and stores the count of 1.
        Assert.That((players[0].IsActive, players[1].IsActive, (int)Prefs.NumPnPPlayers), Is.EqualTo((true, false, 1)));
    }

    private static SinglePlayerCampaignButton CampaignTemplate()
    {
        var campaign = new SinglePlayerCampaignButton
        {
            text = new Label(),
            animator = new Animator { Controller = new AnimatorController().Bool("Completed").Bool("InProgress").State("Any") },
        };
        _ = new SceneObject("Campaign") { campaign, new Button(), campaign.text, campaign.animator };
        return campaign;
    }

    private sealed class Campaigns : SinglePlayerCampaignMenu
    {
        public int Progression { get; init; }

        protected override int getCampaignProgression() => Progression;
    }
}
