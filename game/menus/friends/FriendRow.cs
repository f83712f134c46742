/*
 * Builds the friends list's row for one player and keeps it in step with that player and with the
 * list's selection. Build joins a PlayerRow to small behaviours for choosing, answering and
 * withdrawing, and returns the SubscriptionProvider, which FriendsGroup uses as its prefab. Once
 * running, the row takes the selection from the prompt above it in start, then marks itself
 * whenever the choice or its own player changes.
 */
using ravirorade.menus;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.input.ui.selectable.advancedNavigation;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Menus;

/// <summary>A player's face and name, what there is to know, and the answers to an invitation. Pressed, it chooses that player.</summary>
internal sealed class FriendRow : Subscriber<NameLookup>
{
    [Authored] private Image face = null!;
    [Authored] private Label name = null!;

    private SelectedData<DataComposition>? selection;

    public static SubscriptionProvider Build(bool isOnline)
    {
        var row = new FriendRow();
        // Each behaviour holds the parent of its own buttons, and those same parents are passed to
        // PlayerRow.Build below, so they act on what lies in the row.
        var (choosing, answering, withdrawing) = (new SetSelectedFriendEntry(), new FriendInviteResponder(), new FriendRequestResponder());
        answering.responseButtonsParent = PlayerRow.AtTheEnd(
            Buttons.RoundBrass("tick", new Button().Calls(answering, static answering => answering.Event_AcceptInvite())).Named("Accept"),
            Buttons.Round("close", new Button().Calls(answering, static answering => answering.Event_DeclineInvite())).Named("Decline"));
        withdrawing.cancelRequestButtonParent = PlayerRow.AtTheEnd(
            Buttons.Round("close", new Button().Calls(withdrawing, static withdrawing => withdrawing.Event_CancelRequest())).Named("Take back"));

        // The notes go both into the row and into the status renderer, which pairs each with one
        // status. A status without a pair there has no note.
        var (received, sent, unowned) = (PlayerRow.Note("friends.row.received"), PlayerRow.Note("friends.row.sent"), PlayerRow.Note("friends.row.unowned"));
        // Room is kept for two round buttons, the larger case: accept and decline need two, taking
        // back a request needs one.
        var piece = PlayerRow.Build(new Button().Calls(choosing, static choosing => choosing.Event_Select()), out row.face, out row.name,
            isOnline ? PresenceDot.Build() : null, [received, sent, unowned], PlayerRow.RoomFor(roundButtons: 2),
            answering.responseButtonsParent, withdrawing.cancelRequestButtonParent);
        FocusRank.MarkFirst(piece.Get<Button>()!);

        // From the middle of the last row, the way down would miss the button below the list.
        piece.Add<AdvancedSelectableNavigation>().SourceSelectionCenter = row.face.transform;
        return piece
            .With(row, choosing, answering, withdrawing, new FriendStatusRenderer
            {
                icons = [new(FriendStatuses.InviteReceived, received), new(FriendStatuses.InviteSent, sent), new(FriendStatuses.Unowned, unowned)],
            })
            .Add<SubscriptionProvider>();
    }

    protected override void start()
    {
        // The row must lie below a FriendsListPromptBehaviour. The selection belongs to that
        // prompt's data, not to the row, hence the unsubscribing in onDestroy.
        selection = GetAbove<FriendsListPromptBehaviour>()!.Prompt.PromptData.GetOne<SelectedData<DataComposition>>();
        selection.OnSelectionChanged += ShowChoice;
    }

    /// <summary>
    /// The field is still null if the row goes before start has run, and then there is nothing to
    /// undo.
    /// </summary>
    protected override void onDestroy() => selection?.OnSelectionChanged -= ShowChoice;

    /// <summary>
    /// Start must have run before this, since selection is used without a check. The mark is
    /// renewed here as well, because a row that is given another player hears no selection event.
    /// </summary>
    protected override void modelChanged()
    {
        name.Text = Model.Name!;
        face.Sprite = Portraits.Small(Model.Name!);
        ShowChoice(selection!.Selected);
    }

    /// <summary>
    /// Compares the choice with the row's own data, so choosing another player clears the old mark
    /// without the rows knowing of each other.
    /// </summary>
    private void ShowChoice(DataComposition? chosen) => Get<ListRow>()!.IsChosen = chosen == Data;
}
