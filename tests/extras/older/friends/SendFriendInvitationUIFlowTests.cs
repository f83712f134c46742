/*
 * Runs the flow for inviting a friend in a case where sending fails, and checks how it ends: the
 * callback has emptied the form, the error dialog is open and the event has been reported. The
 * managers for the platform, dialogs, spinner and account are added first.
 */
using marro.src.account;
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tests.ui.dialogs;
using Vesk.utils.ids;
using vorn.src.menus;
using zyv.core.account;
using zyv.core.commands;
using zyv.core.platform.providers;

namespace Tests.older.friends;

public sealed class SendFriendInvitationUIFlowTests : DialogTest
{
    private static readonly AccountID Ada = new("11111111-2222-3333-4444-555555555555");

    [Test]
    public void An_invitation_that_can_not_be_sent_is_reported_all_the_same_and_ends_in_a_dialog()
    {
        Managers.Add<PlatformProvider>();
        Managers.Add<DialogRendererStack>();
        Managers.Add(new VornSpinner { Animator = Screen.Add(new SceneObject()).Add(Fading()) });
        var accounts = Managers.Add<AccountProvider>();
        accounts.SetFactory(new MarroAccountProvider());
        // This ID must come back as source_id in the reported event.
        accounts.Initialize(new SerializableAccount { AccountID = Ada });
        var error = Add("Error", new ErrorDialog { message = Screen.Add(new SceneObject()).Add(new Label()) });
        // The collector has to exist before the flow starts, so that it receives the report.
        using var collector = new Collector();

        CommandUtil.Execute(new SendFriendInvitationUIFlow("Bo+1234", () => Happened.Add("form emptied")));
        Host.RunSeconds(1);

        Assert.That((Showing, error.message.Text, TakeHappened()), Is.EqualTo(("Error", "dialogmessages.addfriend.invitefailure", "form emptied")));
        // Time and environment differ between runs, so the pattern leaves them open; all other
        // fields, and their order, are fixed.
        Assert.That(collector.Bodies.Single(), Does.Match(
            $$"""^\{"eventName":"FriendAdded","game":"cards","clientOccured":\d+,"source_id":"{{Ada}}","environment":"[^"]*","target_id":"Bo\+1234"\}$"""));
    }
}
