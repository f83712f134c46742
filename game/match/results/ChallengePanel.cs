using marro;
using Stage;
using Stage.UI;
using Tricks.Look;
using Tricks.Skins;
using tricks.match;
using zyv.core.data;

namespace Tricks.Matches;

/// <summary>The rules of a challenge, in the one corner of the table that no card reaches: below the deck, left of the hand.</summary>
internal static class ChallengePanel
{
    public static SceneObject Build() => new("Challenge")
    {
        Place.BottomLeft(14, 16, 182, 0), Parts.Coat(Surfaces.Plate), new ContentFitter { Height = Fit.Preferred },
        new VerticalLayout { Padding = new Border(14, 12), Spacing = 6 },
        new SubscriptionProvider(), new ChallengeInfoRenderer(), new TreasureChallengeInfoRenderer(),
        new SceneObject("Heading")
        {
            new HorizontalLayout { Spacing = 8, Alignment = Alignment.Left },
            Marks.Icon("trophy", 20, Palette.Brass), Texts.Line("match.challenge", Letters.Name.In(Palette.BrassLight)).Localized(),
        },
        Texts.Paragraph("", Letters.Text(15).In(Palette.Porcelain)).With(new SubscriberDescriptionRenderer()),
        Texts.Paragraph("", Letters.Text(15).In(Palette.BrassLight)).With(new EntityView(), new PlaymatViewDataProvider(), new HumbleRoundNote()),
    };
}
