using marro;
using ravirorade.match.input;
using ravirorade.match.selection;
using Stage;
using Stage.UI;
using Tricks.Skins;
using Tricks.Table;
using zyv.core;

namespace Tricks.Matches;

/// <summary>All by which a person answers the rules: the prompt, the drop targets, the way to decline, and the table's keys.</summary>
internal static class Playing
{
    /// <summary>What has a look joins the table. What comes back has none.</summary>
    public static SceneObject Build(TableLook table)
    {
        table.Ring.gameObject.Add(RingTarget.Build(table.PlaceOf(TableSide.You)));
        table.Deck.gameObject.Add(PileTarget.Build("Deck", shift: table.Deck.Anchor.LocalPosition.XY / 2));
        table.Decree.gameObject.Add(PileTarget.Build("Decree"));

        var declining = new CancelSelectionButton();
        var keep = new Button().Calls(declining, static declining => declining.Event_Submit());
        declining.cancelObject = Buttons.OnTable("table.keepdecree", keep).Localized().Named("Keep the decree").At(Place.Bottom(0, -112, 212, 48));
        declining.cancelObject.IsActive = false;
        table.Decree.gameObject.Add(declining.cancelObject);

        return new SceneObject("Playing", Finder.TAG)
        {
            new EntityView(), new PlaymatViewDataProvider(), TablePrompt.On(table.Prompt), new Commentary { Note = table.PreviousTrick },
            new OpponentPresence { Plate = table.PlateOf(TableSide.Opponent) }, new SentCard(),
            declining,
            new TableKeys { Table = table, DeclineButton = keep }, new KeysComeBack(),
        };
    }

    /// <summary>
    /// Lets a card of the template be hovered, focused, clicked and dragged. It all lies beside the collider: a submit reaches only
    /// the selected object, and the control takes the press, so that nothing above it would hear the click.
    /// </summary>
    public static SceneObject Playable(this SceneObject body) => body.With(
        new CardControl(),
        new FocusRank(),
        new PlaymatPhysicsInput(),
        new CarriedCard { requiresDragTarget = true, disableWylOnDrag = true },
        new VornClickEventPlaySound { StartDrag = GameSounds.CardLift },
        Refusal.On(body));
}
