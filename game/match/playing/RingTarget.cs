/*
 * Makes the ring the drop target for the local player's play area: Build sets up the zone and its
 * face, then DropTarget calls Show whenever the offer or a hint changes.
 */
using marro;
using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using tricks.match;
using Vesk.utils.localization;
using zyv.core.match;

namespace Tricks.Matches;

/// <summary>The whole ring plays a card. The player's place in it invites one, and while one is in the air the ring's face joins in.</summary>
internal sealed class RingTarget : DropTarget
{
    private static readonly PanelLook Waiting = CardPlace.Dashed(fill: 0, line: 0.8f, Paints.Round);
    private static readonly PanelLook Filled = CardPlace.Dashed(fill: 0.16f, line: 1, Paints.Round);

    [Authored] private CardPlace place = null!;
    [Authored] private Panel face = null!;

    public static SceneObject Build(CardPlace place)
    {
        // Rays pass through the face, so it doesn't keep the pointer from the larger hit area
        // around it.
        var target = new RingTarget { place = place, face = new Panel(Waiting) { BlocksRays = false, enabled = false } };
        return target.Zone(480, 450, new OwnPlayArea(), isDefault: true).With(new SceneObject("Face") { Place.Centre(310, 310), target.face });
    }

    /// <summary>
    /// Without an offer the base passes Empty and false, which turns the face off and restores the
    /// usual invitation.
    /// </summary>
    protected override void Show(PlaceState state, bool isCardInTheAir)
    {
        (place.State, place.Invitation) = (state, isCardInTheAir ? L.LT("table.drop.play") : L.LT("table.yourcard"));
        (face.enabled, face.Look) = (isCardInTheAir, state == PlaceState.CardOverIt ? Filled : Waiting);
    }

    private sealed class OwnPlayArea : EntityViewDataProvider
    {
        /// <summary>
        /// The cast throws for entities of any other kind.
        /// </summary>
        public override EntityComponent? ProvideData(EntityInitializationContext context) =>
            ((TricksEntities)context.entities).GetLocalPlayer().GetOne<PlayerData>().PlayArea;
    }
}
