using Stage;

namespace zyv.core;

/// <summary>A picture for the mouse, and which point of it clicks.</summary>
public sealed class CursorDefinition : Component
{
    private Sprite? picture;

    [Authored]
    public Texture? Texture;

    /// <summary>In pixels from the top left corner.</summary>
    [Authored]
    public Vector2 HotSpot;

    /// <summary>None without a texture: then the mouse looks as the system has it.</summary>
    internal Sprite? Picture => Texture is null ? null : picture ??= new Sprite(Texture)
    {
        Pivot = new Vector2(HotSpot.X / Texture.Width, 1 - HotSpot.Y / Texture.Height),
    };
}

/// <summary>Gives a cursor its name.</summary>
public sealed class CursorRecord
{
    [Authored] public string Name = "";
    [Authored] public CursorDefinition? Cursor;
}
