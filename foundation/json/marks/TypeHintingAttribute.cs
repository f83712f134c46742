namespace Vesk.json;

/// <summary>
/// Heads a family of classes. Their objects name their class in the member <see cref="HintingField"/>, so that a reader
/// who expects the family gets the right one.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class TypeHintingAttribute(string hintingField) : Attribute
{
    public string HintingField => hintingField;
}
