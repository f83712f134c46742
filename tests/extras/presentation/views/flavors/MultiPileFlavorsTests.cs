/*
 * Checks that a pile's flavor words follow the chosen set and that only a real change is reported
 * as an update.
 */
using marro;
using Stage;
using zyv.core.prefabs.implementations.byflavor;

namespace Tests;

public sealed class MultiPileFlavorsTests : TableTest
{
    /// <summary>
    /// "Stacked" comes first and is in force at the start, so an unknown name keeps "Small" with 0
    /// objects reported.
    /// </summary>
    [TestCase("Spread", "Large", 1)]
    [TestCase("Unheard of", "Small", 0)]
    public void A_pile_reports_when_it_changes_to_another_set_of_words(string set, string words, int reported)
    {
        var template = new SceneObject { new MultiPileFlavors { flavorSets = [new("Stacked", new(["Small"])), new("Spread", new(["Large"]))] } };
        var pile = template.Add(new Row()).Copy();

        pile.Get<MultiPileFlavors>()!.Event_SetFlavorSet(set);

        Assert.That(new PrefabFlavorContext().WithPileContext(pile).ToString(), Is.EqualTo(words));
        Assert.That(Updates.GetStatistics(), Does.Contain($"\nObjects:{reported}"));
    }
}
