using System.Collections;
using marro;
using Stage;
using Stage.Events;
using Stage.UI;
using zyv.core;
using zyv.core.input.compositeModule;

namespace vorn.src.menus;

/// <summary>A column of rows, each of which brings its section into the scroll area. The last one that was read stays open.</summary>
public sealed class TableOfContentsView : ObelView
{
    internal const string Selected = "Selected";

    private static readonly Vector2 UpperLeft = new(0, 1);

    [Authored] internal List<TOCSection> sections = [];
    [Authored] internal TOCSectionRow rowPrefab = null!;
    [Authored] internal Transform rowContainer = null!;
    [Authored] internal ScrollView scrollRect = null!;

    /// <summary>In which the rows scroll, if they do.</summary>
    [Authored] internal ScrollView? sectionButtonsScrollRect;

    private readonly Dictionary<TOCSection, TOCSectionRow> viewMap = [];

    public TOCSection? currentSection { get; private set; }

    public void Show()
    {
        Init();
        if (currentSection is null && sections is [var first, ..])
            SetSection(first);
    }

    public void SetSection(TOCSection section)
    {
        if (currentSection is { } previous)
        {
            previous.gameObject.IsActive = false;
            viewMap[previous].SetBool(Selected, false);
        }
        currentSection = section;
        section.gameObject.IsActive = true;
        viewMap[section].SetBool(Selected, true);
        scrollRect.Content = (RectangleTransform)section.transform;
        scrollRect.Content.SizeDelta = section.sizeDelta;
        scrollRect.Position = UpperLeft;
    }

    /// <summary>For gamepads, when the rows have scrolled: the focus goes to the middle of those in sight, or to the very first.</summary>
    public void Event_SelectCenterSection() => StartRoutine(SelectCenterSection());

    private void Init()
    {
        InitProperties();
        poolable.DespawnChildren();
        viewMap.Clear();
        foreach (var section in sections)
        {
            section.Init(this);
            var row = Finder.FindOrThrow<PoolManager>().Spawn(rowPrefab, poolable, rowContainer);
            row.Init(section, isCurrent: section == currentSection);
            viewMap[section] = row;
        }
    }

    private IEnumerator SelectCenterSection()
    {
        if (sectionButtonsScrollRect is not { Viewport: var window })
            yield break;
        var rows = sections.ConvertAll(section => viewMap[section]);
        var visible = rows.FindAll(row => window.Area.Contains(window.PointToLocal(row.transform.Position).XY));
        if (visible.Count == 0)
            yield break;

        // Only one can take the focus, wherever the gamepad would lead it.
        rows.ForEach(static row => row.button.Interactable = false);
        yield return null;
        var chosen = visible[0] == rows[0] ? visible[0] : visible[(int)Math.Round(visible.Count * 0.5)];
        chosen.button.Interactable = true;
        EventSystem.Current?.SelectIfAllowed(chosen.button);
        yield return null;
        rows.ForEach(static row => row.button.Interactable = true);
    }
}
