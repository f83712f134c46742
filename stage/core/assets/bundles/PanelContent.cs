using System.Text.Json;

namespace Stage;

/// <summary>
/// What a bundle has to say in one of the game's panels, as a small JSON file:
/// <code>{ "panel": "Notice", "words": { "title": "A new deck" }, "picture": "deck", "link": "https://example.org" }</code>
/// </summary>
/// <param name="Panel">The name of the asset. Its template carries a component that <see cref="IBundledPanel">takes the content</see>.</param>
/// <param name="Words">By the places that the panel has for them.</param>
/// <param name="Picture">In the same bundle.</param>
public sealed record PanelContent(string? Panel, IReadOnlyDictionary<string, string>? Words, string? Picture, string? Link)
{
    /// <summary>None when the text can't be read.</summary>
    internal static PanelContent? Read(string json)
    {
        try
        {
            return JsonSerializer.Deserialize<PanelContent>(json, JsonSerializerOptions.Web);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A template of its own; none when the game has no such panel.</summary>
    internal SceneObject? Fill(Sprite? picture)
    {
        if (Panel is null || Assets.Load<IBundledPanel>(Panel) is not Component original)
            return null;
        var panel = original.CopyAtRest();
        ((IBundledPanel)panel).Take(this, picture);
        return panel.gameObject;
    }
}

/// <summary>On top of a template that bundles may use. Others are out of their reach.</summary>
public interface IBundledPanel
{
    /// <summary>Called once, on a template: what it sets must be authored values, which reach all copies.</summary>
    void Take(PanelContent content, Sprite? picture);
}
