/*
 * Holds the common ground for tests of lists with a row provider: it builds the list, sets its
 * model and reads its children back as text. MakeList has to come first, because Children, Shown
 * and Show work on the list that it stores.
 */
using Stage;
using zyv.core.data;
using zyv.core.prefabs.prefabProvider;

namespace Tests;

/// <summary>Lists whose rows come from a provider. A row is written as the name of its template and the letter that it shows.</summary>
public abstract class RowProviderTest : StageTest
{
    private ProviderInstantiator list = null!;

    protected IReadOnlyDictionary<char, DataComposition> Items { get; } =
        "abcd".ToDictionary(letter => letter, letter => new DataComposition(new BasicName($"{letter}")));

    protected IReadOnlyList<Transform> Children => list.transform.Children;

    /// <summary>
    /// Children without a SubscriptionProvider leave a blank after their name, which Trim removes:
    /// "Heading " becomes "Heading". Inactive children, such as idle pooled rows, are left out.
    /// </summary>
    protected string Shown => string.Join(", ", Children.Where(child => child.gameObject.IsActive)
        .Select(child => $"{child.Name} {child.Get<SubscriptionProvider>()?.Data!.GetOne<NameLookup>().Name}".Trim()));

    protected static SubscriptionProvider Template(string name) => new SceneObject(name).Add<SubscriptionProvider>();

    protected ProviderInstantiator MakeList(Component provider, params string[] otherChildren)
    {
        list = new ProviderInstantiator { Model = new VersionedList<DataComposition>() };
        new SceneObject("List") { list, provider, otherChildren.Select(name => new SceneObject(name)) }.EnterScene();
        return list;
    }

    protected void Show(string letters)
    {
        ((VersionedList<DataComposition>)list.Model!).Set(letters.Select(letter => Items[letter]));
        Host.RunFrames(1);
    }
}
