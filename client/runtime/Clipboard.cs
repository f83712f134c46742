using Stage;

namespace zyv.core;

/// <summary>What the player copied in any program. For the main thread.</summary>
public static class Clipboard
{
    public static void SetText(string newText) => Host.Current.Clipboard.Text = newText;

    /// <summary>Empty when it holds no text.</summary>
    public static string GetText() => Host.Current.Clipboard.Text;

    /// <summary>A desktop answers at once, so the callback runs within this call.</summary>
    public static void GetTextAsync(Action<string> callback) => callback(GetText());
}
