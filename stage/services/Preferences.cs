using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Stage;

/// <summary>
/// Small values that outlive the program: whole numbers, fractions and texts by name. Without a file they live as long as
/// the host does.
/// </summary>
public sealed class Preferences(string? file = null)
{
    private readonly Dictionary<string, object> values = Read(file);

    public bool IsChanged { get; private set; }

    public bool Has(string key) => values.ContainsKey(key);

    /// <summary>False when there is no value of that name, or one of another type.</summary>
    public bool TryGet(string key, out int value) => TryGetAs(key, out value);

    /// <inheritdoc cref="TryGet(string, out int)"/>
    public bool TryGet(string key, out float value) => TryGetAs(key, out value);

    /// <inheritdoc cref="TryGet(string, out int)"/>
    public bool TryGet(string key, out string value)
    {
        var found = TryGetAs(key, out string? text);
        value = text ?? "";
        return found;
    }

    public void Set(string key, int value) => SetAny(key, value);

    public void Set(string key, float value) => SetAny(key, value);

    public void Set(string key, string value) => SetAny(key, value);

    public void Delete(string key) => IsChanged |= values.Remove(key);

    public void DeleteAll()
    {
        IsChanged |= values.Count > 0;
        values.Clear();
    }

    /// <summary>Writes what changed. The new file takes the old one's place only when it is complete.</summary>
    public void Save()
    {
        if (!IsChanged)
            return;
        IsChanged = false;
        if (file is null)
            return;

        try
        {
            var newFile = file + ".new";
            File.WriteAllText(newFile, ToJson().ToJsonString());
            File.Move(newFile, file, overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            IsChanged = true;
            Log.Error($"The preferences could not be saved to \"{file}\": {exception.Message}");
        }
    }

    private bool TryGetAs<T>(string key, out T? value)
    {
        var found = values.TryGetValue(key, out var any) && any is T;
        value = found ? (T)any! : default;
        return found;
    }

    private void SetAny(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        IsChanged = true;
    }

    // The type stands beside the value, so that 2.0 comes back as a fraction.
    private JsonObject ToJson() => new(values.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry =>
        KeyValuePair.Create<string, JsonNode?>(entry.Key, entry.Value switch
        {
            int whole => whole,
            float fraction => new JsonObject { ["fraction"] = fraction.ToString("R", CultureInfo.InvariantCulture) },
            _ => (string)entry.Value,
        })));

    private static Dictionary<string, object> Read(string? file)
    {
        var values = new Dictionary<string, object>();
        if (file is null || !File.Exists(file))
            return values;

        try
        {
            foreach (var (key, node) in JsonNode.Parse(File.ReadAllBytes(file))!.AsObject())
            {
                values[key] = node switch
                {
                    JsonObject fraction => float.Parse(fraction["fraction"]!.GetValue<string>(), CultureInfo.InvariantCulture),
                    JsonValue value when value.TryGetValue<int>(out var whole) => whole,
                    _ => node!.GetValue<string>(),
                };
            }
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException or NullReferenceException or FormatException)
        {
            values.Clear();
            var damaged = file + ".damaged";
            File.Move(file, damaged, overwrite: true);
            Log.Error($"The preferences were unreadable and start anew. The old file is kept as \"{damaged}\".");
        }
        return values;
    }
}
