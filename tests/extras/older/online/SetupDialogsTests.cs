/*
 * Checks two dialogs that set up a game: one shares out four seats between people and computers,
 * the other names the people at one device. The first is driven by a written list of choices,
 * turned into calls through two tables, and compared both in its numbers and in its buttons. The
 * second is changed, shown again and expected to be blank.
 */
using ravirorade.menus;
using Stage;
using Stage.UI;
using Tests.ui.dialogs;

namespace Tests.older;

/// <summary>With the controls for three and four players, which this game's own scene leaves out.</summary>
public sealed class SetupDialogsTests : DialogTest
{
    /// <summary>
    /// Ordered from two people upwards, so the index is the digit minus 2, while the table for
    /// computers starts at none.
    /// </summary>
    private static readonly Action<ConfigureGameDialog>[] People =
        [static setup => setup.SetTwoPlayers(), static setup => setup.SetThreePlayers(), static setup => setup.SetFourPlayers()];

    private static readonly Action<ConfigureGameDialog>[] Computers =
        [static setup => setup.SetZeroAIPlayers(), static setup => setup.SetOneAIPlayers(), static setup => setup.SetTwoAIPlayers()];

    [TestCase("", 4, 0)]
    [TestCase("1 computer", 3, 1)]
    [TestCase("2 computers", 2, 2)]
    [TestCase("2 computers, 3 people", 3, 1)]
    [TestCase("2 computers, 4 people", 4, 0)]
    [TestCase("2 computers, 0 computers", 2, 0)]
    [TestCase("3 people, 1 computer, 2 people", 2, 1)]
    public void People_and_computers_never_need_more_than_four_seats(string choices, int people, int computers)
    {
        Add("List", new RankedGameSelect());
        var setup = Shown(Add("Set-up", new ConfigureGameDialog
        {
            PlayerButtons = Buttons(3), AIPlayerButtons = Buttons(3),
            CasualButton = new Button(), LiveButton = new Button(), CreateGameButton = new Button(), password = new TextField(),
        }));
        // For "2 computers, 3 people" the dialog starts at 4 and 0, goes to 2 and 2, then to 3 and
        // 1: the later choice wins and the other number gives way. Lowering a number does not
        // raise the other, so "2 computers, 0 computers" ends with 2 people.
        foreach (var choice in choices.Split(", ", StringSplitOptions.RemoveEmptyEntries))
            (choice.Contains("people") ? People[choice[0] - '2'] : Computers[choice[0] - '0'])(setup);

        Assert.That((setup.numberOfPlayers, setup.numberOfAIPlayers), Is.EqualTo((people, computers)));
        // The first button for people stands for two, hence the 2 added to its index.
        Assert.That((Chosen(setup.PlayerButtons) + 2, Chosen(setup.AIPlayerButtons)), Is.EqualTo((people, computers)));
        Assert.That((setup.LiveButton.Interactable, setup.CasualButton.Interactable), Is.EqualTo((false, true)));
    }

    [Test]
    public void Only_people_have_names_and_a_new_visit_starts_afresh()
    {
        var setup = Add("Set-up", new PassAndPlaySetupDialog
        {
            slots = [.. Enumerable.Range(0, 4).Select(_ => new MatchSetupDialog.PlayerSlot { Dropdown = Choice(), InputField = Screen.Add(new SceneObject()).Add(new TextField()) })],
        });
        Shown(setup);
        (setup.slots[2].Dropdown!.Value, setup.slots[3].InputField!.Text) = (1, "Dora");
        setup.Event_Player3ConfigUpdated();
        setup.Event_Player4ConfigUpdated();
        // The third slot was set to 1, a computer, and loses its name field; the fourth is still a
        // person and keeps it.
        Assert.That(setup.slots.Select(static slot => slot.InputField!.gameObject.IsActive), Is.EqualTo([true, true, false, true]));

        Shown(setup);
        // Showing the dialog again puts each slot back to type 0 with an empty name, so "Dora" is
        // gone.
        Assert.That(setup.slots.Select(static slot => (slot.Type, slot.Name)), Is.All.EqualTo((0, "")));
    }

    /// <summary>
    /// The chosen button is the one that cannot be pressed again. If there is none the index is -1,
    /// which matches no expected number.
    /// </summary>
    private static int Chosen(Button[] group) => Array.FindIndex(group, static button => !button.Interactable);

    private static Button[] Buttons(int count) => [.. Enumerable.Range(0, count).Select(static _ => new Button())];

    private DropDown Choice()
    {
        var choice = Screen.Add(new SceneObject()).Add(new DropDown());
        // The order matters, as the dialog reads the index: 0 is a person, 1 a computer.
        choice.Options = ["Person", "Computer", "Nobody"];
        return choice;
    }
}
