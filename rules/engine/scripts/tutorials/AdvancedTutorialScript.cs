using Vesk.selectionfilters;

namespace Vesk.tutorialScripts;

/// <summary>A script that tells its story in one list: each step stands beside the filters that make it come true.</summary>
public class AdvancedTutorialScript(Match m) : TutorialScript(m)
{
    // One reading for all three lists: making a step takes a number.
    private List<TutorialItem> Items => field ??= [.. tutorialItems()];

    protected virtual IEnumerable<TutorialItem> tutorialItems() => [];

    protected override List<Action> innerActions() => [.. Items.Select(item => (Action?)item).OfType<Action>()];

    public List<SelectionFilter> tutorialHumanFilters() => FiltersFor(FilterType.Human);
    public List<SelectionFilter> tutorialAIFilters() => FiltersFor(FilterType.AI);

    private List<SelectionFilter> FiltersFor(FilterType player) =>
        [.. Items.Where(item => item?.filterType == player).Select(item => (SelectionFilter?)item).OfType<SelectionFilter>()];

    public enum FilterType
    {
        Human = 0,
        AI = 1,
    }

    public enum TutorialItemType
    {
        Action = 0,
        SelectionFilter = 1,
    }

    /// <summary>A step, or a filter with the kind of player whom it binds.</summary>
    public sealed class TutorialItem(TutorialItemType type, Action? action, FilterType? filterType, SelectionFilter? filter)
    {
        private readonly Action? _action = type == TutorialItemType.Action ? action : null;
        private readonly SelectionFilter? _filter = type == TutorialItemType.SelectionFilter ? filter : null;

        public TutorialItemType _type { get; } = type;
        public FilterType? filterType { get; } = type == TutorialItemType.SelectionFilter ? filterType : null;

        public static TutorialItem FromAction(Action action) => new(TutorialItemType.Action, action, null, null);
        public static TutorialItem FromFilter((FilterType Type, SelectionFilter Filter) entry) =>
            new(TutorialItemType.SelectionFilter, null, entry.Type, entry.Filter);

        public static implicit operator TutorialItem(Action action) => FromAction(action);
        public static implicit operator TutorialItem((FilterType, SelectionFilter) entry) => FromFilter(entry);
        public static implicit operator Action?(TutorialItem? item) => item?._action;
        public static implicit operator SelectionFilter?(TutorialItem? item) => item?._filter;
    }
}
