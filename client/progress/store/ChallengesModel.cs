using Stage;
using Vesk.json;
using Vesk.json.exceptions;
using zyv.core;

namespace offlineChallenges;

/// <summary>How far one challenge has come.</summary>
public sealed class ChallengeModel
{
    [JsonName("ChallengeID")] public int ChallengeID;

    /// <summary>Committed: without what the running game has brought.</summary>
    [JsonName("Progress")] public int Progress;

    /// <summary>What the player was shown last, or is taken to have seen.</summary>
    [JsonName("LastCheckedProgress")] public int LastCheckedProgress;

    /// <summary>How much of it the server is known to have.</summary>
    [JsonName("LastSyncedProgress")] public int LastSyncedProgress;
}

/// <summary>The progress of one account, as it is stored. It keeps the records of challenges that the table doesn't know.</summary>
public sealed class ChallengesModel
{
    [JsonName("challenges")] public List<ChallengeModel>? challenges;

    public void Add(ChallengeModel record) => (challenges ??= []).Add(record);

    /// <summary>None if that preference is empty or unreadable. An empty record costs only itself.</summary>
    internal static ChallengesModel? Read(string key)
    {
        var text = ZYVPlayerPrefs.GetString(key);
        if (text == "")
            return null;

        try
        {
            if (JSON.reader.Read(text, typeof(ChallengesModel)) is not ChallengesModel { challenges: { } records } stored)
                return Complain("The list of challenges is missing.");
            if (records.RemoveAll(record => record is null) > 0)
                Complain("A record is empty.");
            return stored;
        }
        catch (DeserializationException exception)
        {
            return Complain(exception.Message);
        }
    }

    internal void Write(string key) => ZYVPlayerPrefs.SetString(key, JSON.ToJSON(this));

    /// <summary>The challenge adopts its record from this list, or else the list gets the challenge's.</summary>
    internal void ShareRecordWith(ChallengeDefinition challenge)
    {
        var place = PlaceOf(challenge.ChallengeID);
        if (place < 0)
        {
            Add(challenge.GetModel());
            return;
        }

        challenge.Load(challenges![place]);
        challenges[place] = challenge.GetModel();
    }

    internal void MarkAsSent(Dictionary<int, int> deltas)
    {
        foreach (var (id, delta) in deltas)
        {
            if (PlaceOf(id) is >= 0 and var place)
                challenges![place].LastSyncedProgress += delta;
        }
    }

    private int PlaceOf(int id) => challenges?.FindLastIndex(record => record.ChallengeID == id) ?? -1;

    private static ChallengesModel? Complain(string reason)
    {
        Log.Info($"[OfflineChallenges] deserialize exception:{reason}");
        return null;
    }
}
