namespace ravirorade.settings;

/// <summary>A rule book, for the links on its pages.</summary>
public interface IRulesPages
{
    /// <summary>A name that no page has changes nothing.</summary>
    void Event_SwapPage(string newPage);
}
