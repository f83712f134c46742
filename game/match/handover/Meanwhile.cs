using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>
/// Whoever leads must look away before the trick ends. So the shutter tells how it ended, and whether the decree was exchanged
/// since. Both people may be looking: it knows only cards that lay open.
/// </summary>
internal sealed class Meanwhile : Component
{
    private const float BesideShutter = 452;

    [Authored] private Recap trick = null!;
    [Authored] private Recap exchange = null!;
    private EntityComponent? decreeSeenByBoth;

    private static TricksEntities Mirror => TricksEntities.Find();

    private static EntityComponent? Decree => Mirror.Decree.Children.FirstOrDefault();

    public static SceneObject Build()
    {
        var meanwhile = new Meanwhile();
        return new SceneObject("Meanwhile")
        {
            Place.Fill(), meanwhile,
            Recap.Build("handover.trick", -BesideShutter).Its(out meanwhile.trick),
            Recap.Build("handover.decree", BesideShutter).Its(out meanwhile.exchange),
        };
    }

    /// <summary>At every hand-over, before the seats change.</summary>
    /// <param name="hasPlayed">The holder of the device has; not so after a deal or a break.</param>
    public void Show(bool hasPlayed)
    {
        var verdict = Finder.FindOrThrow<Commentary>().TakeUntoldVerdict();
        trick.gameObject.IsActive = verdict is not null;
        if (verdict is not null)
            ShowTrick(verdict);

        exchange.gameObject.IsActive = hasPlayed && decreeSeenByBoth != Decree;
        if (exchange.gameObject.IsActive)
            ShowExchange(decreeSeenByBoth!.GetOne<CardData>(), Decree!.GetOne<CardData>());
        decreeSeenByBoth = Decree;
    }

    private void ShowTrick(Verdict verdict)
    {
        var (lead, answer) = (verdict.Trick.Plays[0], verdict.Trick.Plays[1]);
        trick.Show(
            new(lead.Card, NameOf(lead.Player)), new(answer.Card, NameOf(answer.Player)),
            lit: (verdict.Trick.Taker == lead.Player ? 0 : 1, PlayerFigures.ColoursOf(verdict.Trick.Taker).Colour()), verdict.InThePast);
    }

    private void ShowExchange(CardData before, CardData now) => exchange.Show(
        new(before, L.LT("handover.decree.before")), new(now, L.LT("handover.decree.now")), lit: (1, Palette.LightOf(now.Suit)),
        $"{L.LT("handover.decree.exchanged", Markup.Escape(NameOf(Mirror.GetLocalPlayer())))}<br>{TableWords.Prompt(now.Suit == before.Suit ? "table.why.sametrump" : "table.why.newtrump", now.Suit)}");

    private static string NameOf(EntityComponent player) => player.GetOne<PlayerData>().Name;
}
