using marro;
using Stage;
using Stage.Events;
using Stage.UI;

namespace ravirorade.settings;

/// <summary>Sits on a text of the rules, and turns to the page that a clicked link names.</summary>
public sealed class RulesLinkBehaviour : Component, IOnCreated, IOnClick
{
    private IRulesPages? book;
    private VornClickEventPlaySound? clickSounds;

    public void OnCreated() => (book, clickSounds) = (GetAbove<IRulesPages>(), Get<VornClickEventPlaySound>());

    public void OnPointerClick(PointerEventData eventData)
    {
        var texts = eventData.Pressed.OrNone()?.GetAllBelow<Label>() ?? [];
        if (texts.Select(text => text.LinkAt(eventData.PressPosition)).FirstOrDefault(static link => link is not null) is not { } page)
            return;

        book?.Event_SwapPage(page);
        clickSounds?.PlayClick();
    }

    void IOnClick.OnClick(PointerEventData pointer) => OnPointerClick(pointer);
}
