using Vesk.utils.ids;

namespace zyv.core.progression;

/// <summary>Names a scenario: a match with a prepared story, such as a tutorial.</summary>
public sealed class ScenarioID : TypedID
{
    public ScenarioID(string id) : base(id) { }
    public ScenarioID(Guid id) : base(id) { }

    public static TypedID CreateID(string guid) => new ScenarioID(guid);
}
