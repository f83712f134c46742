/*
 * Checks when the news prompt opens by itself over the menu, when the button and its pip show, and
 * what is remembered as seen. Receive feeds tiles to the provider, OpenMenu builds a fresh menu,
 * and the tests let time pass before they read the prompter, the menu's objects and the
 * preferences. Menus come and go within a test while provider and preferences stay, which is how a
 * later visit is imitated.
 */
using ravirorade.menus;
using ravirorade.menus.prompts;
using Stage;
using Stage.UI;
using Vesk.json;
using vorn.src.preferences;
using zyv.core.duzaRozuv;
using zyv.core.duzaRozuv.messages;
using zyv.core.loader;
using zyv.core.session;
using zyv.core.ui.prompt.prompts;

namespace Tests.News;

public sealed class DuzarozuvButtonBehaviourTests : PromptTest
{
    private DuzaRozuvProvider provider = null!;

    /// <summary>With the button below it, as in the game.</summary>
    private SceneObject menu = null!;

    private bool IsOpen => Prompter.CurrentPrompt is DuzarozuvPrompt;

    /// <summary>
    /// The button's object starts inactive and GetBelow passes over it, so finding a Button means
    /// that the behaviour has switched it on.
    /// </summary>
    private bool ShowsButton => menu.GetBelow<Button>() is not null;

    private bool ShowsPip => menu.GetBelow<Panel>() is not null;

    [SetUp]
    public void MakeTemplate()
    {
        Template(nameof(DuzarozuvPrompt));
        // Without a request on start the provider knows only what Receive hands it, so a test can
        // also look at the menu before any news.
        provider = new DuzaRozuvProvider { requestOnStart = false };
        foreach (var service in new Component[] { new SessionProvider(), Loader.OverResources(), provider, new ModalScopes { Modal = Scope } })
            Managers.Add(service);
    }

    [Test]
    public void A_new_alert_opens_once_and_a_new_tile_lights_the_pip_until_the_news_are_opened()
    {
        OpenMenu();
        Host.RunSeconds(2);
        Assert.That((ShowsButton, IsOpen), Is.EqualTo((false, false)));

        Receive("alert storm", "news spring");
        Host.RunSeconds(0.7f);
        Assert.That((ShowsButton, IsOpen, Stored), Is.EqualTo((true, false, (0, 0))), "Until it opens, the player has seen nothing.");
        // The alert opens between 0.7 and 0.9 seconds after it came, and only then are the two
        // names stored.
        Host.RunSeconds(0.2f);
        Assert.That((IsOpen, ShowsPip, Stored), Is.EqualTo((true, false, (1, 1))));

        Dismiss();
        OpenMenu();
        Host.RunSeconds(2);
        Assert.That((IsOpen, ShowsPip), Is.EqualTo((false, false)));

        // As in a later run.
        Receive("alert storm", "news summer");
        OpenMenu();
        Host.RunSeconds(2);
        Assert.That((IsOpen, ShowsPip), Is.EqualTo((false, true)));

        menu.GetBelow<DuzarozuvButtonBehaviour>()!.OpenDuzarozuvPrompt();
        Host.RunFrames(2);
        // Spring and summer have both been seen by now, yet the count stays at one: names do not
        // pile up once their tile has left the feed.
        Assert.That((IsOpen, ShowsPip, Stored), Is.EqualTo((true, false, (1, 1))));
    }

    [Test]
    public void An_alert_stays_new_for_a_player_who_has_left_the_menu_meanwhile()
    {
        Receive("alert storm");
        OpenMenu();
        Host.RunSeconds(0.5f);
        // Half a second is too early for the alert, so the menu stops being interactable while the
        // wait still runs.
        menu.Add(new CanvasGroup { Interactable = false });
        Host.RunSeconds(2);
        Assert.That((IsOpen, Stored), Is.EqualTo((false, (0, 0))));

        OpenMenu();
        Host.RunSeconds(1);
        Assert.That(IsOpen);
    }

    [Test]
    public void An_alert_waits_for_the_end_of_another_prompt_and_for_none_if_the_player_was_quicker()
    {
        Template(nameof(DismissablePrompt));
        var question = new DismissablePrompt();
        Receive("alert storm");
        OpenMenu();
        Show(question);
        Host.RunSeconds(2);
        Assert.That(Stored, Is.EqualTo((0, 0)));
        question.Dismiss();
        Host.RunSeconds(1);
        Assert.That(IsOpen);
        Dismiss();

        Receive("alert flood");
        OpenMenu();
        Host.RunFrames(2);
        // Two frames are far less than the delay, so the player comes first. The two seconds that
        // follow let the delay run out, and a single Dismiss must then leave no second prompt
        // behind.
        menu.GetBelow<DuzarozuvButtonBehaviour>()!.OpenDuzarozuvPrompt();
        Host.RunSeconds(2);
        Dismiss();
        Assert.That(IsOpen, Is.False);
    }

    private static (int Alerts, int Tiles) Stored => (SeenTiles.Load(Prefs.SeenZorederoAlerts).Count, SeenTiles.Load(Prefs.SeenDuzarozuvTiles).Count);

    private void OpenMenu()
    {
        menu?.DestroyNow();
        var news = new DuzarozuvButtonBehaviour { button = new Button(), newPip = new SceneObject("Pip", active: false) { new Panel() } };
        menu = new SceneObject("Menu") { news, new SceneObject("Button", active: false) { news.button, news.newPip } }.EnterScene();
        Host.RunFrames(2);
    }

    private void Dismiss()
    {
        ((IDismissablePrompt)Prompter.CurrentPrompt!).Dismiss();
        Host.RunSeconds(0.5f);
    }

    /// <param name="tiles">The type and the name of each.</param>
    private void Receive(params string[] tiles)
    {
        Host.RunFrames(2);
        // A space parts the type from the name, so neither may contain one. The gaps between the
        // closing braces keep them from being read as the end of an interpolated value.
        var feed = tiles.Select(static tile => tile.Split(' ')).Select(static tile =>
            $$$"""{"id":"{{{tile[1]}}}","properties":{"internalName":"{{{tile[1]}}}","tileType":{"typeName":"{{{tile[0]}}}"} } }""");
        provider.handle(JSON.Deserialize<DuzaRozuvFound>($$"""{"tiles":[{{string.Join(',', feed)}}]}""")!);
        Host.RunUntil(() => provider.Initialized);
    }
}
