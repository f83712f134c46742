using Stage.Events;
using Stage.UI;
using zyv.core.input.ui.selectable.advancedNavigation;

namespace Tricks.Prompts;

/// <summary>What keys do in every form, for templates with text fields.</summary>
internal static class FormKeys
{
    /// <summary>The way back stands too far aside for arrows to find by themselves.</summary>
    public static void LeadsUpTo(this Selectable first, Button back) =>
        first.gameObject.Add<AdvancedSelectableNavigation>().NavigateUp.TargetSelectables.Add(back);

    /// <summary>Enter in a field presses the form's button, which may be disabled.</summary>
    public static void Sends(this Button button, params TextField[] fields)
    {
        foreach (var field in fields)
            field.onSubmit.Call(button, static button => Send.Submit.To(button.gameObject, new EventData()));
    }
}
