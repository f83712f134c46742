using Stage.Animation;

namespace Tricks.Skins;

/// <summary>For the animator of a row that its screen marks by the flag "Selected".</summary>
internal static class ChosenRow
{
    private const string Flag = "Selected";

    public static AnimatorController Motion => field ??= new AnimatorController()
        .State("Plain", new Clip().At(0).Call<ListRow>(static row => row.IsChosen = false))
        .State("Chosen", new Clip().At(0).Call<ListRow>(static row => row.IsChosen = true))
        .Go("Plain", "Chosen", When.On(Flag))
        .Go("Chosen", "Plain", When.Off(Flag));
}
