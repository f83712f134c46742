namespace Vesk.json;

/// <summary>Notes for the reader of the code which type's JSON form a class shares. Nothing acts on it.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SerializedLikeAttribute(Type type) : Attribute
{
    public Type Type => type;
}
