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
    private readonly string? file;
    private readonly Dictionary<string, object> values = [];

    // Changes are numbered, since more of them may come while another thread writes.
    private int lastChange;
    private int lastMissedChange;
    private volatile int lastStoredChange;
    private volatile bool isRefused;
    private Task writing = Task.CompletedTask;

    public Preferences(string? file = null)
    {
        this.file = file;
        if (file is null)
            return;

        try
        {
            if (WholeFile.Read(file) is { } text)
                values = Parse(text);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in \"{file}\" are out of reach, and this run leaves them as they are: {exception.Message}");
            IsOutOfReach = true;
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            KeepAside(file, exception.Message);
        }
    }

    /// <summary>
    /// Another program holds the file, which may be sound, or keeps a damaged one from being put aside. So it isn't written, and the values
    /// of this run go with it.
    /// </summary>
    public bool IsOutOfReach { get; private set; }

    /// <summary>Where a damaged file lies that this run has found, and begun anew without. Mostly none.</summary>
    public string? DamagedFile { get; private set; }

    /// <summary>Something isn't on the disk yet.</summary>
    public bool IsChanged => lastChange != lastStoredChange;

    /// <summary>
    /// The last attempt to write the file came to nothing, and more is at stake than what was only <see cref="Note">noted</see>. The
    /// values hold for this run, and later saves try again.
    /// </summary>
    public bool IsFailing => isRefused && lastMissedChange > lastStoredChange;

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

    public void Set(string key, int value) => Put(key, value, isMissed: true);

    public void Set(string key, float value) => Put(key, value, isMissed: true);

    public void Set(string key, string value) => Put(key, value, isMissed: true);

    /// <summary>For what the player hasn't set and wouldn't miss, such as the place of a window.</summary>
    public void Note(string key, int value) => Put(key, value, isMissed: false);

    /// <inheritdoc cref="Note(string, int)"/>
    public void Note(string key, string value) => Put(key, value, isMissed: false);

    public void Delete(string key)
    {
        if (values.Remove(key))
            Count(isMissed: true);
    }

    public void DeleteAll()
    {
        if (values.Count > 0)
            Count(isMissed: true);
        values.Clear();
    }

    /// <summary>Writes what changed. It is on the disk when this returns, unless it stays <see cref="IsChanged"/>.</summary>
    public void Save()
    {
        // An older state must not come after this one.
        writing.Wait();
        if (IsChanged)
            Write(values, lastChange);
    }

    /// <summary>
    /// Writes what changed while the host runs on, however slow the disk is. Whatever changes during a write is left to the first call
    /// after it.
    /// </summary>
    public void SaveMeanwhile()
    {
        if (!IsChanged || !writing.IsCompleted)
            return;
        var (state, change) = (values.ToArray(), lastChange);
        writing = BackgroundWork.Start(() => Write(state, change));
    }

    /// <param name="change">The last one in that state.</param>
    private void Write(IEnumerable<KeyValuePair<string, object>> state, int change)
    {
        isRefused = IsOutOfReach || (file is not null && !WholeFile.TryWrite(file, () => ToJson(state).ToJsonString()));
        if (isRefused)
            return;
        lastStoredChange = change;
        TimesSaved++;
    }

    private bool TryGetAs<T>(string key, out T? value)
    {
        var found = values.TryGetValue(key, out var any) && any is T;
        value = found ? (T)any! : default;
        return found;
    }

    private void Put(string key, object value, bool isMissed)
    {
        ArgumentNullException.ThrowIfNull(value);
        if (values.TryGetValue(key, out var old) && old.Equals(value))
            return;
        values[key] = value;
        Count(isMissed);
    }

    private void Count(bool isMissed)
    {
        lastChange++;
        if (isMissed)
            lastMissedChange = lastChange;
    }

    // The type stands beside the value, so that 2.0 comes back as a fraction.
    private static JsonObject ToJson(IEnumerable<KeyValuePair<string, object>> state) => new(state.OrderBy(entry => entry.Key, StringComparer.Ordinal).Select(entry =>
        KeyValuePair.Create<string, JsonNode?>(entry.Key, entry.Value switch
        {
            int whole => whole,
            float fraction => new JsonObject { ["fraction"] = fraction.ToString("R", CultureInfo.InvariantCulture) },
            _ => (string)entry.Value,
        })));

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

    private void KeepAside(string damaged, string fault)
    {
        try
        {
            File.Move(damaged, damaged + ".damaged", overwrite: true);
            DamagedFile = damaged + ".damaged";
            Log.Error($"The preferences are damaged and start anew, and the old ones are kept in \"{DamagedFile}\": {fault}");
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The preferences in \"{damaged}\" are damaged ({fault}), but can't be put aside, so this run leaves them as they are: {exception.Message}");
            IsOutOfReach = true;
        }
    }
}
