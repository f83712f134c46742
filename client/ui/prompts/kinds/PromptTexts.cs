using zyv.core.data;

namespace zyv.core.ui.prompt.prompts;

/// <summary>A prompt's words in the form that templates subscribe to. They stay in the language of this moment.</summary>
internal static class PromptTexts
{
    public static DataComposition AsData(LocalizedString? message, LocalizedString? title)
    {
        var data = new DataComposition();
        if (message is not null)
            data.Add(new BasicDescription(message.DisplayText));
        if (title is not null)
            data.Add(new BasicName(title.DisplayText));
        return data;
    }
}
