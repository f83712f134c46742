/*
 * Plays the tutorial offer over a menu and checks what each answer leads to and how long the offer
 * takes to appear. A prompt command is executed, the host's clock is run on, and the answer is
 * given through the dialog's own methods. The nested dialog counts calls to start the match
 * instead of starting one, while the collector gathers the names of reported events, among them
 * the skips.
 */
using ravirorade.menus;
using Tests.ui.dialogs;
using vorn.src.menus;
using zyv.core.commands;

namespace Tests.older;

public sealed class GameInitTutorialPromptTests : DialogTest
{
    [TestCase(nameof(Offer.Yes), 1, 0, true)]
    [TestCase(nameof(Offer.NotRightNow), 0, 1, true)]
    [TestCase(nameof(Offer.Never), 0, 1, false)]
    public void It_lasts_until_the_answer_and_only_never_keeps_it_from_asking_again(string answer, int starts, int skips, bool asksAgain)
    {
        using var collector = new Collector();
        Shown(Add("Menu"));
        var (offer, asking) = (Add("Offer", new Offer()), new GameInitTutorialPrompt());
        CommandUtil.Execute(asking);
        // Five seconds is past the four that the offer takes to appear at the start.
        Host.RunSeconds(5);
        Assert.That((Showing, asking.Completed), Is.EqualTo(("Menu Offer", false)));

        Assert.That(After(answer switch { nameof(Offer.Yes) => offer.Yes, nameof(Offer.Never) => offer.Never, _ => offer.NotRightNow }), Is.EqualTo("Menu"));
        Assert.That((asking.Completed, offer.Starts, collector.Names.Count(name => name == "SkipTutorial")), Is.EqualTo((true, starts, skips)));

        CommandUtil.Execute(new GameInitTutorialPrompt());
        Host.RunSeconds(5);
        Assert.That(offer.Visible, Is.EqualTo(asksAgain));
    }

    [TestCase(false, 4)]
    [TestCase(true, 2)]
    public void The_offer_comes_sooner_after_a_tutorial_than_at_the_start(bool afterTutorial, float seconds)
    {
        var offer = Add("Offer", new Offer());
        CommandUtil.Execute(afterTutorial ? new ExitTutorialPrompt() : new GameInitTutorialPrompt());

        // Looks 0.2 seconds before and after the moment: for 4 the offer is hidden at 3.8 and
        // visible at 4.2.
        Host.RunSeconds(seconds - 0.2f);
        Assert.That(offer.Visible, Is.False);
        Host.RunSeconds(0.4f);
        Assert.That(offer.Visible);
    }

    private sealed class Offer : PromptForTutorialMenu
    {
        public int Starts { get; private set; }

        protected override void StartTutorialMatch() => Starts++;
    }
}
