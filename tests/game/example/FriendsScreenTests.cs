/*
 * Drives the friends panel with the mouse and with keys alone, and compares the text of all labels
 * in its list. Before each test the template is registered, the managers and prompters are started
 * and the prompt is displayed by a command, in that order. Half a second then lets the panel open.
 */
using Stage;
using Stage.Drawing;
using Stage.Input;
using Stage.UI;
using Tricks;
using Tricks.Prompts;
using zyv.core.commands;
using zyv.core.data;
using zyv.core.ui.prompt.commands;
using zyv.core.ui.prompt.prompts;

namespace Tests;

public sealed class FriendsScreenTests : HeadlessTest
{
    private VersionedList<DataComposition> friends = null!;
    private Command display = null!;

    private static string Shown => string.Join(' ', Part("List").GetAllBelow<Label>().Select(label => label.Text));

    [SetUp]
    public void MakeScreen()
    {
        // Select passes the index as the second argument, which Friend takes as points: Ann gets 0
        // and Hal 7. The numbers show later which rows have stayed.
        friends = new("Ann Ben Cleo Dora Emil Finn Gus Hal".Split(' ').Select(FriendsScreen.Friend));
        FriendsScreen.Register();
        Managers.Start();
        Prompters.OfScene().EnterScene();
        display = new DisplayGenericPrompt(ModalScopes.Find().Modal, new FriendsPrompt(friends));
        CommandUtil.Execute(display);
        Host.RunSeconds(0.5f);
    }

    [Test]
    public void The_mouse_invites_a_friend_and_removes_one_that_it_has_scrolled_to()
    {
        Host.Click(Part("Name"));
        // The validator drops the digit, so the friend is called Ida.
        Host.Type("I2da");
        Host.Click(Part("Invite"));
        Host.RunSeconds(0.5f);
        // Half of the invitation's second has gone by, so the button is still locked.
        Assert.That(Part("Invite").Get<Button>()!.IsUsable, Is.False);

        Host.RunUntil(() => Part("Invite").Get<Button>()!.IsUsable);
        Host.Scroll(Part("List"), -10);
        Host.RunSeconds(1);
        // Each row has one button, so index 7 is the eighth row, Hal's.
        Host.Click(Part("List").GetAllBelow<Button>()[7]);
        // Changes a score without touching the list, to show that the label follows its data by
        // itself.
        friends[0].GetOne<FriendsScreen.Score>().Win(13);
        Host.RunFrames(1);
        Assert.That(Shown, Is.EqualTo("Ann 13 Ben 1 Cleo 2 Dora 3 Emil 4 Finn 5 Gus 6 Ida 0"));
    }

    [Test]
    public void Keys_alone_invite_a_friend_remove_rows_one_after_another_and_close_the_panel()
    {
        // Typed without a click, as the panel opens with the name field selected; the line break
        // submits it.
        Host.Type("Ida\n");
        Host.RunSeconds(1.5f);
        // Up leaves the field for the list and Right reaches the row's remove button. The second
        // Enter works without another move only if the selection passes on to a remaining row.
        Press(Key.Up, Key.Right, Key.Enter, Key.Enter);
        Assert.That(Shown, Is.EqualTo("Ann 0 Ben 1 Cleo 2 Dora 3 Emil 4 Hal 7 Ida 0"), "Finn was the last in view, and Gus took his place");

        Press(Key.Escape);
        Assert.That(display.Completed);
    }

    private static SceneObject Part(string name) => Scenes.FindAt("Prompts/Modal")!.transform.Children[0].Find($"Friends/{name}")!.gameObject;

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            Host.Press(key);
            // Gives each key time to take effect before the next one is pressed.
            Host.RunSeconds(0.5f);
        }
    }
}
