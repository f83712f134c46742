/*
 * Checks that the button for adding a friend can be pressed only with an address or a full name in
 * the field, and that the field is emptied when the form is shown.
 */
using Stage;
using Stage.UI;
using vorn.src.menus.friendList;

namespace Tests.older.friends;

public sealed class AddFriendDialogTests : FriendScreensTest
{
    /// <summary>
    /// Four digits after the plus are enough and three are not; an address needs an ending such as
    /// .org, and blanks around it do no harm.
    /// </summary>
    [TestCase("Bo+1234", true)]
    [TestCase(" bo@example.org ", true)]
    [TestCase("Bo+123", false)]
    [TestCase("Bo", false)]
    [TestCase("bo@example", false)]
    public void Only_an_address_or_a_full_name_can_be_sent(string input, bool canBeSent)
    {
        var form = new AddFriendDialog { emailOrScreenname = Screen.Add(new SceneObject()).Add(new TextField()), addFriend = AddButton("Add") };
        form.emailOrScreenname.Text = "left over";
        Shown(Add("Form", form));
        Assert.That((form.emailOrScreenname.Text, form.addFriend.Interactable), Is.EqualTo(("", false)));

        form.emailOrScreenname.Text = input;
        Host.RunFrames(1);
        Assert.That(form.addFriend.Interactable, Is.EqualTo(canBeSent));
    }
}
