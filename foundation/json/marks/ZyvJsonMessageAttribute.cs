namespace Vesk.json;

/// <summary>
/// Makes a class and those derived from it messages: they travel in an envelope that gives their class name first.
/// </summary>
[AttributeUsage(AttributeTargets.Class)]
public class ZyvJsonMessageAttribute(bool useTamsaJson = false) : Attribute
{
    /// <summary>Kept with the mark; neither reading nor writing asks for it.</summary>
    public bool UseTamsaJson => useTamsaJson;
}
