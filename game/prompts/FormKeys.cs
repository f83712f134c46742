using System.Collections;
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
            field.onSubmit.Call(button, static button => button.StartRoutine(Press(button)));
    }

    /// <summary>The last letter may have come in the same frame, and its form looks at the fields only later in it.</summary>
    private static IEnumerator Press(Button button)
    {
        yield return null;
        Send.Submit.To(button.gameObject, new EventData());
    }
}
