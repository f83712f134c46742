using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>For a face that doesn't carry its rank itself.</summary>
public sealed class CardRankRenderer : CardObserver
{
    [Authored]
    public Label rank = null!;

    public override void DirtyUpdate() => rank.Text = Card?.RankText();
}
