namespace zyv.core.appirater;

/// <summary>The platform's way to ask players what they think of the game.</summary>
public interface IRatingDialog
{
    /// <summary>The program has started.</summary>
    void Launch(RatingTexts texts);

    void ChangeLanguage(RatingTexts texts);

    void Show();

    /// <summary>Forgets that the player was asked before.</summary>
    void Reset();
}

public readonly record struct RatingTexts(string Body, string NoThanks, string RemindLater, string RateNow);
