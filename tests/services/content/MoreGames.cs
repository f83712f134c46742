/*
 * Serves a catalog of games as ready JSON, and the pictures that its entries point to. The text is
 * built once for each instance and can be replaced as a whole.
 */
using Vesk.json;

namespace Services;

/// <summary>The makers' catalog of their games, with the pictures in it. It begins with this game and three others.</summary>
internal sealed class MoreGames
{
    /// <summary>The JSON of the catalog.</summary>
    public string Catalog { get; set; } = JSON.ToJSON(new Dictionary<string, object>
    {
        ["catalog"] = new[]
        {
            Entry("marro", "Thirteen Tricks", "A duel of bells, keys and moons.", "parade"),
            Entry("swans", "Seven Swans", "Seven Swans: lead them home before the lake freezes.", "swans"),
            Entry("forest", "The Woodcutter's Path", "The Woodcutter's Path: a forest that grows while you think.", "woodcutter"),
            Entry("witches", "Two Witches", "Two Witches: one cauldron, and no recipe.", "witches"),
        },
    });

    public void Open(Door door)
    {
        // Catalog is read at each request, so a replacement shows from the next one on.
        door.Get("/content/catalog/vantle.json", _ => Catalog);
        // The route takes the file name with its ending: "swans.webp" is looked up as
        // "samples/swans.webp".
        door.GetFile("/content/catalog/pictures/{cover}", static request => SampleNews.Pictures.GetValueOrDefault($"samples/{request.Route("cover")}")
            ?? throw new Refusal(404, "No picture."));
    }

    /// <summary>
    /// The picture's address is relative to the catalog's own: "swans" becomes
    /// "pictures/swans.webp", which leads to the picture route above.
    /// </summary>
    private static Dictionary<string, object> Entry(string key, string name, string text, string picture) => new()
    {
        ["key"] = key, ["version"] = "1", ["displayName"] = name, ["requiresLogin"] = true, ["displayText"] = text,
        ["imageURL"] = $"pictures/{picture}.webp", ["androidLinkURL"] = $"https://example.org/{key}",
    };
}
