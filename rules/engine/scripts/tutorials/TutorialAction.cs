using Vesk.attributes;
using Vesk.entities;
using Vesk.utils.localization;

namespace Vesk.tutorialScripts;

/// <summary>One thing that a tutorial shows, such as a dialog or a hint, described by attributes that the client reads.</summary>
public class TutorialAction : ObjectAttributes
{
    public TutorialAction() { }
    public TutorialAction(SerializableAttributes attributes) : base(attributes) { }

    /// <summary>What the step points at.</summary>
    public TutorialAction AddEntity(Entity entity) => With(CoreAttributes.EntityIDAttribute, entity.EntityID);

    public TutorialAction AddVFXTag(string tag) => With(CoreAttributes.VFXTags, [.. GetAttributeValue(CoreAttributes.VFXTags, null) ?? [], tag]);
    public TutorialAction AddDescription(string key) => With(JYAttributes.Description, new LocalizableText(key));

    /// <summary>Shown only during the first step of a selection, or the second.</summary>
    public TutorialAction AddSS1Only() => With(CoreAttributes.SelectionStepOneOnly, true);
    public TutorialAction AddSS2Only() => With(CoreAttributes.SelectionStepTwoOnly, true);

    private TutorialAction With<T>(AttributeDefinition<T> attribute, T value)
    {
        SetAttribute(attribute, value);
        return this;
    }
}
