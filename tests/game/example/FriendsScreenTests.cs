using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.data;

namespace Tests;

public sealed class FriendsScreenTests
{
    private HeadlessHost host = null!;
    private VersionedList<DataComposition> friends = null!;

    private static string Shown => string.Join(' ', Part("List").GetAllBelow<Label>().Select(label => label.Text));

    [SetUp]
    public void MakeScreen()
    {
        host = new HeadlessHost();
        friends = new("Ann Ben Cleo Dora Emil Finn Gus Hal".Split(' ').Select(FriendsScreen.Friend));
        FriendsScreen.Build(friends).EnterScene();
        host.RunFrames(1);
    }

    [TearDown]
    public void ExpectNoErrors()
    {
        using (host)
            Assert.That(host.Logged, Is.Empty);
    }

    [Test]
    public void The_mouse_invites_a_friend_and_removes_one_that_it_has_scrolled_to()
    {
        host.Click(Scenes.FindAt("Screen/Menu/Friends")!);
        host.RunSeconds(0.5f);
        host.Click(Part("Name"));
        host.Type("I2da");
        host.Click(Part("Invite"));
        host.RunSeconds(0.5f);
        Assert.That(Part("Invite").Get<Button>()!.IsUsable, Is.False);

        host.RunUntil(() => Part("Invite").Get<Button>()!.IsUsable);
        host.Scroll(Part("List"), -10);
        host.RunSeconds(1);
        host.Click(Part("List").GetAllBelow<Button>()[7]);
        friends[0].GetOne<FriendsScreen.Score>().Win(13);
        host.RunFrames(1);
        Assert.That(Shown, Is.EqualTo("Ann 13 Ben 1 Cleo 2 Dora 3 Emil 4 Finn 5 Gus 6 Ida 0"));
    }

    [Test]
    public void Keys_alone_open_the_panel_remove_rows_one_after_another_and_find_their_way_back()
    {
        Press(Key.Down, Key.Enter);
        host.Type("Ida\n");
        host.RunSeconds(1.5f);
        Press(Key.Up, Key.Right, Key.Enter, Key.Enter);
        Assert.That(Shown, Is.EqualTo("Ann 0 Ben 1 Cleo 2 Dora 3 Emil 4 Hal 7 Ida 0"), "Finn was the last in view, and Gus took his place");

        Press([.. Enumerable.Repeat(Key.Up, 8), Key.Left, Key.Left]);
        Assert.That(EventSystem.Current!.Selected!.transform.IsAtOrBelow(Scenes.FindAt("Screen/Friends")!.transform));

        var panel = Scenes.FindAt("Screen/Friends")!;
        Press(Key.Escape);
        Assert.That(panel.IsActive, Is.False);
        Assert.That(EventSystem.Current.Selected, Is.SameAs(Scenes.FindAt("Screen/Menu/Friends")));
    }

    private static SceneObject Part(string name) => Scenes.FindAt($"Screen/Friends/{name}")!;

    private void Press(params Key[] keys)
    {
        foreach (var key in keys)
        {
            host.Press(key);
            host.RunSeconds(0.5f);
        }
    }
}
