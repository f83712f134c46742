/*
 * Turns the model's difficulty into a localized label and, where an image is set, a sprite loaded
 * by a formatted name.
 */
using System.Globalization;
using ravirorade.data;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core.data;
using zyv.core.loader;
using static ravirorade.utils.ZOVConstants;

namespace ravirorade.menus.behaviours;

/// <summary>Names a challenge's difficulty, before a picture for it if the template has such.</summary>
public sealed class SelectedChallengeDifficultyRenderer : VersionedSubscriber<ChallengeDifficultyData>
{
    [Authored] public Label text = null!;
    [Authored] public Image? difficultyBackerImage;

    /// <summary>{0} is the difficulty, such as "Heroic".</summary>
    [Authored] public string imageFormat = "";

    /// <summary>
    /// The text keys don't follow the enum's names: Heroic, for one, gives the key ending in
    /// "medium". A value without a case gives an empty key.
    /// </summary>
    public static string KeyOf(ChallengeDifficulties difficulty) => difficulty switch
    {
        ChallengeDifficulties.Normal => "singleplayer.difficulty.easy",
        ChallengeDifficulties.Heroic => "singleplayer.difficulty.medium",
        ChallengeDifficulties.Legendary => "singleplayer.difficulty.hard",
        _ => "",
    };

    protected override void dirtyUpdate()
    {
        // The difficulty is localized first, then put into the localized label as its argument.
        text.Text = L.LT("singleplayer.difficulty.label", L.LT(KeyOf(Model.Difficulty)));
        // The picture goes by the enum's own name, so renaming a member changes which sprite is
        // asked for.
        difficultyBackerImage?.Sprite = Loader.LoadSprite(string.Format(CultureInfo.InvariantCulture, imageFormat, Model.Difficulty), context: this);
    }
}
