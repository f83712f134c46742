/*
 * Checks that a label shows an entity's name and is emptied when the entity loses its attributes.
 * The name travels from the entity through a data component and the provider to the renderer on
 * the same scene object.
 */
using marro;
using ravirorade.obel.data;
using ravirorade.obel.renderers;
using Stage;
using Stage.UI;
using Vesk.attributes;
using Vesk.utils.ids;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.match;

namespace Tests.ui.widgets.names;

public sealed class NameDataRendererTests : WidgetTest
{
    [Test]
    public void A_label_follows_the_name_of_an_entity_that_is_hidden_again()
    {
        var attributes = new MutableAttributes();
        attributes.GetAttribute(CoreAttributes.Name).Value = new LocalizableText("Swan");
        var entity = new EntityComponent(new EntityID(), null, attributes);
        var label = new Label();
        Screen.Add(new SceneObject { new ManagedDataProvider { Data = new DataComposition(new NameDataComponent(entity)) }, label, new NameDataRenderer { text = label } });
        Host.RunFrames();
        Assert.That(label.Text, Is.EqualTo("Swan"));

        entity.ResetAttributes();
        // The entity is handed to the update manager as changed, so that the renderer reads the
        // name again in the next frame.
        Managers.Get<UpdateManager>()!.Add(entity);
        Host.RunFrames();
        Assert.That(label.Text, Is.Empty);
    }
}
