using ravirorade.menus;
using ravirorade.menus.prompts.behaviours;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using zyv.core.data;
using zyv.core.input.ui.selectable.advancedNavigation;
using static ravirorade.utils.ZOVConstants;

namespace Tricks.Menus;

/// <summary>A player's face and name, what there is to know, and the answers to an invitation. Pressed, it chooses that player.</summary>
internal sealed class FriendRow : Subscriber<NameLookup>
{
    private const float Height = 58;
    private const float FaceSize = 46;
    private const float ButtonSize = 40;

    [Authored] private Image face = null!;
    [Authored] private Label name = null!;

    private SelectedData<DataComposition>? selection;

    public static SubscriptionProvider Build(bool isOnline)
    {
        var row = new FriendRow { face = new Image { BlocksRays = false } };
        var (choosing, answering, withdrawing) = (new SetSelectedFriendEntry(), new FriendInviteResponder(), new FriendRequestResponder());
        answering.responseButtonsParent = AtTheEnd(
            Buttons.RoundBrass("tick", new Button().Calls(answering, static answering => answering.Event_AcceptInvite())).Named("Accept"),
            Buttons.Round("close", new Button().Calls(answering, static answering => answering.Event_DeclineInvite())).Named("Decline"));
        withdrawing.cancelRequestButtonParent = AtTheEnd(
            Buttons.Round("close", new Button().Calls(withdrawing, static withdrawing => withdrawing.Event_CancelRequest())).Named("Take back"));

        var (received, sent, unowned) = (Note("friends.row.received"), Note("friends.row.sent"), Note("friends.row.unowned"));
        var portrait = new SceneObject("Face") { Place.Left(12, 0, FaceSize, FaceSize), row.face };
        var piece = Lists.Row(new Button().Calls(choosing, static choosing => choosing.Event_Select()),
            isOnline ? portrait.With(PresenceDot.Build().At(Place.BottomRight(-1, 0, 14, 14))) : portrait,
            new SceneObject("Words")
            {
                Place.Fill(72, 0, 2 * ButtonSize + 30, 2), new VerticalLayout { Alignment = Alignment.Left },
                Texts.Name("", Letters.Name).Its(out row.name), received, sent, unowned,
            },
            answering.responseButtonsParent, withdrawing.cancelRequestButtonParent);
        FocusRank.MarkFirst(piece.Get<Button>()!);

        // From the middle of the last row, the way down would miss the button below the list.
        piece.Add<AdvancedSelectableNavigation>().SourceSelectionCenter = portrait.transform;
        return piece
            .With(row, choosing, answering, withdrawing, new FriendStatusRenderer
            {
                icons = [new(FriendStatuses.InviteReceived, received), new(FriendStatuses.InviteSent, sent), new(FriendStatuses.Unowned, unowned)],
            })
            .Sized(540, Height).Add<SubscriptionProvider>();
    }

    protected override void start()
    {
        selection = GetAbove<FriendsListPromptBehaviour>()!.Prompt.PromptData.GetOne<SelectedData<DataComposition>>();
        selection.OnSelectionChanged += ShowChoice;
    }

    protected override void onDestroy() => selection?.OnSelectionChanged -= ShowChoice;

    protected override void modelChanged()
    {
        name.Text = Model.Name!;
        face.Sprite = Portraits.Small(Model.Name!);
        ShowChoice(selection!.Selected);
    }

    private void ShowChoice(DataComposition? chosen) => Get<ListRow>()!.IsChosen = chosen == Data;

    private static SceneObject Note(string key) => Texts.Line(key, Letters.Note).Localized();

    private static SceneObject AtTheEnd(params SceneObject[] buttons) => new("Answers")
    {
        Place.AlongRight(2 * ButtonSize + 30), new HorizontalLayout { Padding = new Border { Right = 12, Bottom = 2 }, Spacing = 8, Alignment = Alignment.Right },
        Array.ConvertAll(buttons, static button => button.Sized(ButtonSize, ButtonSize)),
    };
}
