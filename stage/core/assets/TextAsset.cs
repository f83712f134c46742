namespace Stage;

/// <summary>A text or table that comes with the game.</summary>
public sealed class TextAsset(string name, string text) : Asset
{
    public override string Name { get; set; } = name;

    public string Text => text;
}
