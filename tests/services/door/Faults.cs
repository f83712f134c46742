/*
 * Remembers which endpoints are broken, and how, for Door to look up while it handles a request.
 * Door registers a name with Know when it maps a route, and Break and Refuse accept only names
 * known by then. On a request it asks Of first, and RefusalOf only if it gets as far as the
 * handler.
 */
namespace Services;

/// <summary>What a test has broken. Endpoints go by the last part of their addresses.</summary>
internal sealed class Faults
{
    private readonly Lock gate = new();
    private readonly HashSet<string> endpoints = [];
    private readonly Dictionary<string, Fault> faults = [];
    private readonly Dictionary<string, Refusal> refusals = [];

    public TimeSpan Slowness { get; set; } = TimeSpan.FromMinutes(1);

    public void Know(string endpoint) => endpoints.Add(endpoint);

    /// <exception cref="ArgumentException">There is no such endpoint.</exception>
    public string Known(string name) => endpoints.Contains(name)
        ? name
        : throw new ArgumentException($"There is no endpoint \"{name}\". There are {string.Join(", ", endpoints)}.");

    /// <param name="names">None means all.</param>
    public void Break(Fault fault, IReadOnlyCollection<string> names)
    {
        // An endpoint has one fault at a time: a later one replaces it.
        lock (gate)
        {
            foreach (var name in names.Count == 0 ? endpoints : names.Select(Known))
                faults[name] = fault;
        }
    }

    public void Refuse(string name, Refusal refusal)
    {
        lock (gate)
            refusals[Known(name)] = refusal;
    }

    /// <summary>
    /// Endpoints stay known, and Slowness keeps its value.
    /// </summary>
    public void Mend()
    {
        lock (gate)
        {
            faults.Clear();
            refusals.Clear();
        }
    }

    /// <summary>
    /// Null lets the request go on to its handler.
    /// </summary>
    public Fault? Of(string endpoint)
    {
        lock (gate)
            return faults.TryGetValue(endpoint, out var fault) ? fault : null;
    }

    public Refusal? RefusalOf(string endpoint)
    {
        lock (gate)
            return refusals.GetValueOrDefault(endpoint);
    }
}
