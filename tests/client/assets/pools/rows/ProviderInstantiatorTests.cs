/*
 * Checks how a list keeps its rows, and the selected button in them, in step with a changing model
 * when it copies them from BasicPrefab. Before each test MakeList enters a list showing a, b and
 * c; a test then calls Show with other letters and compares Rows, which it reads anew from the
 * scene.
 */
using Stage;
using Stage.Drawing;
using Stage.Events;
using Stage.Input;
using Stage.UI;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

/// <summary>A list that begins with the rows a, b and c, each with two buttons.</summary>
public sealed class ProviderInstantiatorTests : StageTest
{
    private readonly Dictionary<char, DataComposition> items = "abcd".ToDictionary(letter => letter, letter => new DataComposition(new BasicName($"{letter}")));
    private ProviderInstantiator list = null!;

    /// <summary>
    /// Inactive rows count as well, so one left hidden under the list would spoil the comparison.
    /// </summary>
    private List<SubscriptionProvider> Rows => list.gameObject.GetAllBelow<SubscriptionProvider>(includeInactive: true);

    [SetUp]
    public void MakeList()
    {
        var template = new SceneObject("Row", active: false) { new SceneObject("Edit") { new Button() }, new SceneObject("Remove") { new Button() } };
        list = new ProviderInstantiator { BasicPrefab = template.Add<SubscriptionProvider>(), Model = new VersionedList<DataComposition>() };
        new SceneObject("List") { new EventSystem(), list }.EnterScene();
        Show("abc");
    }

    [Test]
    public void Rows_follow_the_model_and_those_that_stay_are_not_made_anew([Values("adbc", "bcd", "cba", "cda", "")] string letters)
    {
        // Taken before the change, so that a row made anew for the same letter is missed in the
        // comparison by reference below.
        var staying = Rows.Where(row => letters.Contains(NameOf(row))).ToList();
        Show(letters);

        Assert.That(string.Concat(Rows.Select(NameOf)), Is.EqualTo(letters));
        Assert.That(staying.Except(Rows), Is.Empty);
        Assert.That(Logged, Is.Empty);
    }

    /// <summary>
    /// Remove is selected in the row of b, at index 1. With "ac", c moves to that index; with "a"
    /// the index is gone and the last row takes over; with "bc" the selected row itself stays.
    /// Without a key press the selection is dropped.
    /// </summary>
    [TestCase("ac", true, "c Remove")]
    [TestCase("a", true, "a Remove")]
    [TestCase("bc", true, "b Remove")]
    [TestCase("", true, null)]
    [TestCase("ac", false, null)]
    public void The_keys_go_on_in_the_row_that_takes_the_place_of_theirs(string letters, bool byKeys, string? expected)
    {
        // Comes before Select, so that the press cannot move the selection away from the row of b.
        if (byKeys)
            Host.Press(Key.Down);
        Rows[1].transform.Find("Remove")!.Get<Button>()!.Select();
        Show(letters);

        var selected = EventSystem.Current!.Selected;
        Assert.That(selected is null ? null : $"{NameOf(selected.GetAbove<SubscriptionProvider>()!)} {selected.Name}", Is.EqualTo(expected));
    }

    [Test]
    public void Without_a_template_it_says_so()
    {
        list.BasicPrefab = null;
        // The rows for a, b and c exist already, so d alone needs the template, which makes one
        // message.
        Show("abcd");
        Assert.That(Logged.Single(), Does.Contain("Could not find prefab to instantiate."));
    }

    private static string NameOf(SubscriptionProvider row) => row.Data!.GetOne<NameLookup>().Name!;

    private void Show(string letters)
    {
        ((VersionedList<DataComposition>)list.Model!).Set(letters.Select(letter => items[letter]));
        Host.RunFrames(1);
    }
}
