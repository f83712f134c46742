/*
 * Defines the request and the message with which the cache tests exchange prices. Both use the
 * data type "Prices", and a message holds names and amounts in two parallel arrays, which merging
 * must keep aligned.
 */
using System.Globalization;
using Vesk.json;
using Vesk.json.events;
using zyv.core.cacheableMessages.messages;
using zyv.core.cacheableMessages.messages.incoming;

namespace Tests.Cached;

public sealed class GetPrices : CacheableDataRequest
{
    public override string DataType => "Prices";
}

/// <summary>A table that comes in groups.</summary>
public sealed class Prices : NetworkMessageEvent, IMergeableMessage
{
    [JsonName("names")] public string[] Names = [];
    [JsonName("prices")] public double[] Amounts = [];

    /// <summary>
    /// Joins the groups in the order given into a new message and leaves them unchanged. A message
    /// of another type would make the cast throw.
    /// </summary>
    public NetworkMessageEvent MergeMessages(IEnumerable<NetworkMessageEvent> messages)
    {
        Prices[] groups = [.. messages.Cast<Prices>()];
        return new Prices { Names = [.. groups.SelectMany(group => group.Names)], Amounts = [.. groups.SelectMany(group => group.Amounts)] };
    }

    /// <summary>
    /// Pairs by position, up to the shorter array. The invariant culture keeps 1.5 from becoming
    /// 1,5 under the tests' German culture.
    /// </summary>
    public override string ToString() =>
        string.Join(' ', Names.Zip(Amounts, static (name, amount) => string.Create(CultureInfo.InvariantCulture, $"{name} {amount}")));
}
