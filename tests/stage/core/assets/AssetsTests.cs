/*
 * Checks how Assets finds things by name and type, whether a registered factory or an added source
 * supplies them. The Card factory and the Shelf source write to Happened when they are called, so
 * the recorded text shows when and how often that was. Work in the background is awaited by
 * running Host until IsDone.
 */
using Stage;

namespace Tests.Loading;

public sealed class AssetsTests : StageTest
{
    [Test]
    public void A_template_is_found_by_name_and_component_and_built_on_first_use()
    {
        Assets.Register("Cards/Card", Card, "Phone");
        Assert.That(Assets.Registered.Single().Tags, Is.EqualTo(new[] { "Phone" }));
        // Registering must not call Card yet; the load below does.
        Assert.That(Happened, Is.Empty);

        var template = Assets.Load<Face>("Cards/Card")!;
        Assert.Multiple(() =>
        {
            Assert.That(Assets.Load<SceneObject>("Cards/Card"), Is.SameAs(template.gameObject));
            Assert.That(Assets.Load<Sprite>("Cards/Card"), Is.Null);
            Assert.That(Assets.Load<Face>("Cards/Missing"), Is.Null);
            Assert.That(() => Assets.Require<Face>("Cards/Missing"), Throws.Exception.With.Message.Contains("no Face \"Cards/Missing\""));
            // A single "built" after the loads above shows that they share one template, also when
            // it is asked for as a SceneObject or as a type it lacks.
            Assert.That(TakeHappened(), Is.EqualTo("built"));
        });

        SceneObject Card()
        {
            Happened.Add("built");
            return new SceneObject("Card") { new Face() };
        }
    }

    [Test]
    public void A_source_is_asked_once_and_again_after_unloading()
    {
        Assets.AddSource(new Shelf(Happened));
        var load = Assets.LoadInBackground<TextAsset>("rules");
        Host.RunUntil(() => load.IsDone);
        Assert.That(Assets.Load<TextAsset>("rules"), Is.SameAs(load.Asset));

        Assets.Unload(load.Asset!);
        Assert.That(load.Asset.IsLive(), Is.False);
        Assert.That(Assets.Load<TextAsset>("rules")!.Text, Is.EqualTo("Thirteen tricks."));
        Assert.That(Assets.Load<TextAsset>("missing"), Is.Null);
        // The first "rules" comes from the background load, the second from the load after Unload.
        // The load between them adds no entry, since it gets the kept asset.
        Assert.That(TakeHappened(), Is.EqualTo("rules, rules, missing"));
    }

    [Test]
    public void What_is_still_used_stays_the_same_when_the_unused_is_freed()
    {
        Assets.Register("table", () => new TextAsset("table", "1 2 3"));
        var used = Assets.Load<TextAsset>("table");
        var freeing = Assets.FreeUnused();
        Host.RunUntil(() => freeing.IsDone);
        // A second run of the factory would make another TextAsset, so the same object here means
        // that freeing spared the one still held by the local variable.
        Assert.That(Assets.Load<TextAsset>("table"), Is.SameAs(used));
    }

    private sealed class Face : Component;

    private sealed class Shelf(List<string> asked) : IAssetSource
    {
        public Asset? Load(string name, Type type)
        {
            asked.Add(name);
            return name == "rules" ? new TextAsset(name, "Thirteen tricks.") : null;
        }
    }
}
