using Vesk.json.events;
using zyv.core.cacheableMessages.messages;
using zyv.core.cacheableMessages.messages.incoming;

namespace zyv.core.cacheableMessages;

/// <summary>Reads and joins the parts of a table.</summary>
public static class ChecksumDiffUtil
{
    /// <summary>The number of this part, from 0.</summary>
    public static int MessageIndex(ChecksumDiff diff) => diff.XOfY is [var index, ..] ? index : 0;

    /// <summary>Of how many parts this is one.</summary>
    public static int ExpectedMessages(ChecksumDiff diff) => diff.XOfY is [_, var last, ..] ? last + 1 : 1;

    /// <summary>By group.</summary>
    public static Dictionary<string, string> GetChecksums(ChecksumDiff diff)
    {
        Dictionary<string, string> checksums = [];
        foreach (var group in diff.Groups)
            checksums[group.GroupKey] = group.Checksum;
        return checksums;
    }

    /// <summary>Replaces and adds groups, and removes those that are marked as deleted.</summary>
    public static void ApplyDiff(ChecksumDiff source, ChecksumDiff newPartials)
    {
        Supersede(source, newPartials);
        source.Groups.RemoveAll(static group => group.IsDeleted);
    }

    /// <summary>The data of all groups as one message.</summary>
    public static NetworkMessageEvent GetMergedMessage(ChecksumDiff diff) => diff.Groups switch
    {
        [] => throw new ArgumentException("ChecksumDiff must contain at least one ChecksumDiffInfo to construct a message"),
        [{ NewData: IMergeableMessage first }, _, ..] => first.MergeMessages(diff.Groups.Select(static group => group.NewData!)),
        [var first, ..] => first.NewData!,
    };

    /// <summary>Of each group only the latest word stays, even if that is its end.</summary>
    internal static void Supersede(ChecksumDiff source, ChecksumDiff newPartials)
    {
        var renewed = GetChecksums(newPartials);
        source.Groups.RemoveAll(group => renewed.ContainsKey(group.GroupKey));
        source.Groups.AddRange(newPartials.Groups);
    }
}
