/*
 * Checks that a NameDataComponent follows the name attribute of its entity, first to Swan and then
 * back to null. The test makes its own tagged UpdateManager before the component, because no table
 * is laid here that would bring one.
 */
using marro;
using ravirorade.obel.data;
using Stage;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core;
using zyv.core.match;

namespace Tests;

public sealed class NameDataComponentTests : ClientTest
{
    [Test]
    public void It_follows_the_name_of_an_entity_that_is_hidden_again()
    {
        var updates = new SceneObject(tag: Finder.TAG).EnterScene().Add<UpdateManager>();
        var attributes = new MutableAttributes();
        attributes.GetAttribute(CoreAttributes.Name).Value = new LocalizableText("Swan");
        var entity = new EntityComponent(new EntityID(), null, attributes);
        var shown = new NameDataComponent(entity);
        Host.RunFrames();
        Assert.That(shown.Name?.ID, Is.EqualTo("Swan"));

        entity.ResetAttributes();
        // The entity is handed to the update manager by hand after the reset, and the name is read
        // once frames have run.
        updates.Add(entity);
        Host.RunFrames();
        Assert.That(shown.Name, Is.Null);
    }
}
