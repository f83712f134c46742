using System.Diagnostics;
using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Stage;

/// <summary>
/// Small values that outlive the program: whole numbers, fractions and texts by name. Without a file they live as long as
/// the host does.
/// </summary>
public sealed class Preferences
{
    private static readonly TimeSpan PatienceWithOthers = TimeSpan.FromSeconds(1);

    private readonly string? file;
    private readonly Dictionary<string, object> values = [];
    private bool wouldBeMissed;

    public Preferences(string? file = null)
    {
        this.file = file;
        if (file is null)
            return;

        try
        {
            if (ReadPatiently(file) is { } text)
                values = Parse(text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in \"{file}\" are out of reach, and this run leaves them as they are: {exception.Message}");
            IsOutOfReach = true;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            Log.Error($"The preferences in \"{file}\" are damaged and start anew: {exception.Message}");
            KeepAside(file);
        }
    }

    /// <summary>Another program holds the file, which may be sound. So it isn't written, and the values of this run go with it.</summary>
    public bool IsOutOfReach { get; }

    public bool IsChanged { get; private set; }

    /// <summary>
    /// The last attempt to write the file came to nothing, and more is at stake than what was only <see cref="Note">noted</see>. The
    /// values hold for this run, and later saves try again.
    /// </summary>
    public bool IsFailing { get; private set; }

    /// <summary>How often changes went out together.</summary>
    public int TimesSaved { get; private set; }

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

    public void Set(string key, int value) => wouldBeMissed |= Put(key, value);

    public void Set(string key, float value) => wouldBeMissed |= Put(key, value);

    public void Set(string key, string value) => wouldBeMissed |= Put(key, value);

    /// <summary>For what the player hasn't set and wouldn't miss, such as the place of a window.</summary>
    public void Note(string key, int value) => Put(key, value);

    public void Delete(string key)
    {
        if (values.Remove(key))
            IsChanged = wouldBeMissed = true;
    }

    public void DeleteAll()
    {
        if (values.Count > 0)
            IsChanged = wouldBeMissed = true;
        values.Clear();
    }

    /// <summary>Writes what changed. It is on the disk when this returns, unless it stays <see cref="IsChanged"/>.</summary>
    public void Save()
    {
        if (!IsChanged)
            return;

        IsChanged = IsOutOfReach || (file is not null && !WholeFile.TryWrite(file, () => ToJson().ToJsonString()));
        IsFailing = IsChanged && wouldBeMissed;
        if (IsChanged)
            return;
        wouldBeMissed = false;
        TimesSaved++;
    }

    private bool TryGetAs<T>(string key, out T? value)
    {
        var found = values.TryGetValue(key, out var any) && any is T;
        value = found ? (T)any! : default;
        return found;
    }

    /// <returns>Whether it is news.</returns>
    private bool Put(string key, object value)
    {
        ArgumentNullException.ThrowIfNull(value);
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return false;
        values[key] = value;
        return IsChanged = true;
    }

    // The type stands beside the value, so that 2.0 comes back as a fraction.
    private JsonObject ToJson() => new(values.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry =>
        KeyValuePair.Create<string, JsonNode?>(entry.Key, entry.Value switch
        {
            int whole => whole,
            float fraction => new JsonObject { ["fraction"] = fraction.ToString("R", CultureInfo.InvariantCulture) },
            _ => (string)entry.Value,
        })));

    /// <summary>None if there is no such file. Whoever looks through new files, such as a virus scanner, holds each for a moment only.</summary>
    private static string? ReadPatiently(string file)
    {
        for (var began = Stopwatch.GetTimestamp(); ; Thread.Sleep(20))
        {
            try
            {
                return File.ReadAllText(file);
            }
            catch (Exception exception) when (exception is FileNotFoundException or DirectoryNotFoundException)
            {
                return null;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException && Stopwatch.GetElapsedTime(began) < PatienceWithOthers)
            {
            }
        }
    }

    private static Dictionary<string, object> Parse(string text)
    {
        using var document = JsonDocument.Parse(text);
        var values = new Dictionary<string, object>();
        foreach (var entry in document.RootElement.EnumerateObject())
        {
            if (ValueOf(entry.Value) is { } value)
                values[entry.Name] = value;
        }
        return values;
    }

    /// <summary>None for what we never write: one such value is no reason to lose the others.</summary>
    private static object? ValueOf(JsonElement value) => value.ValueKind switch
    {
        JsonValueKind.String => value.GetString(),
        JsonValueKind.Number when value.TryGetInt32(out var whole) => whole,
        JsonValueKind.Object when value.TryGetProperty("fraction", out var text)
            && float.TryParse(text.ToString(), CultureInfo.InvariantCulture, out var fraction) => fraction,
        _ => null,
    };

    private static void KeepAside(string file)
    {
        try
        {
            File.Move(file, file + ".damaged", overwrite: true);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The old preferences could not be kept: {exception.Message}");
        }
    }
}
