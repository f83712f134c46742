using marro;
using marro.drisk;
using Stage;
using Stage.Animation;
using Stage.Effects;
using Tricks.Look;
using tricks.match;
using tricks.vesk.enums;

namespace Tricks.Matches;

/// <summary>
/// On top of a rig. The rules send an effect while its card is still in the air, so this tells the animator when the card has landed.
/// For a card that is out of sight, the rig ends unseen.
/// </summary>
internal class EffectOnCard : Component, IConfigurableRootModule, IEveryFrame
{
    /// <summary>The animator's flag.</summary>
    public const string Landed = "Landed";

    private CardView[] awaited = [];

    /// <summary>The other card of the trick must lie still as well.</summary>
    [Authored]
    public bool WaitsForTrick { get; init; }

    /// <summary>For an effect whose name doesn't tell the suit: all its looks are coloured by that of the card.</summary>
    [Authored]
    public bool TakesLightOfSuit { get; init; }

    /// <summary>That at which the effect plays, or else the top one of that pile.</summary>
    protected CardView? Card { get; private set; }

    protected TricksSuits Suit => Card?.data?.GetOne<CardData>().Suit ?? TricksSuits.Invalid;

    protected virtual bool HasAnythingToShow => Card.IsLive() && Card.gameObject.IsActiveInHierarchy;

    /// <summary>False lets the match go on at once, whatever the rig's clip says.</summary>
    protected virtual bool HoldsMatch => true;

    /// <summary>Puts off what follows the landing, and so the match.</summary>
    protected virtual bool IsHeldBack => false;

    public void Configure(MoveContext context)
    {
        Card = ((FlavoredVFXMoveContext)context).FXAnchorView as CardView ?? context.dest?.views.LastOrDefault() as CardView;
        awaited = WaitsForTrick ? CardsInPlay() : Card is null ? [] : [Card];
        if (TakesLightOfSuit)
            Tint(Palette.LightOf(Suit));
    }

    public void EveryFrame()
    {
        if (!HasAnythingToShow)
        {
            Get<ObelRenderAnimator>()!.Event_Complete();
            return;
        }
        if (!HoldsMatch)
            Get<ObelRenderAnimator>()!.Event_Unblock();
        if (IsHeldBack || Array.Exists(awaited, static card => card.IsFlying))
            return;

        Get<Animator>()!.SetBool(Landed, true);
        enabled = false;
        OnLanded();
    }

    protected virtual void OnLanded() { }

    protected static CardView[] CardsInPlay()
    {
        var seats = Scenes.Find<TricksPlayersController>()!;
        return [.. seats.localPlayer.playAreaView.views.Concat(seats.opponentPlayer.playAreaView.views).OfType<CardView>()];
    }

    protected void Tint(Colour light)
    {
        foreach (var outline in gameObject.GetAllBelow<PanelRenderer>(includeInactive: true))
            outline.Colour = light.At(outline.Colour.A);
        foreach (var specks in gameObject.GetAllBelow<Particles>(includeInactive: true))
            specks.Tint = light;
    }
}
