using System.Text.Json;
using System.Text.Json.Serialization;

namespace zyv.core.platform.json;

/// <summary>
/// The JSON that the platform service speaks. Unlike in the game's own <see cref="Vesk.json.JSON"/>, members travel without
/// a mark as well, and a text that can't be read is an exception.
/// </summary>
public static class JsonHelper
{
    private static readonly JsonSerializerOptions standard = OptionsFor(new JsonResolverStrategy());
    private static readonly JsonSerializerOptions api = OptionsFor(new JsonWriteResolverStrategy());

    /// <summary>In ASCII, since tokens travel in the headers of requests.</summary>
    public static string Serialize(object? data) => JsonSerializer.Serialize(data, standard);

    /// <summary>As <see cref="Serialize"/>, without members marked with <see cref="JsonWriteIgnoreAttribute"/>.</summary>
    public static string SerializeApi(object? data) => JsonSerializer.Serialize(data, api);

    /// <exception cref="JsonException">The text is no JSON, or says something else than a <typeparamref name="T"/>.</exception>
    public static T? Deserialize<T>(string text) => JsonSerializer.Deserialize<T>(text, standard);

    /// <inheritdoc cref="Deserialize{T}"/>
    public static object? Deserialize(string text, Type type) => JsonSerializer.Deserialize(text, type, standard);

    private static JsonSerializerOptions OptionsFor(JsonResolverStrategy strategy) => new()
    {
        TypeInfoResolver = strategy,
        Converters = { new AnyValueConverter() },
        IncludeFields = true,
        IgnoreReadOnlyFields = true,
        IgnoreReadOnlyProperties = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        NumberHandling = JsonNumberHandling.AllowReadingFromString,
    };
}
