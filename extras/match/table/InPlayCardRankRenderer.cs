using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>Writes the rank of the card in play beside it.</summary>
public sealed class InPlayCardRankRenderer : InPlayCardObserver
{
    [Authored]
    public Label rank = null!;

    protected override void show(CardData? card) => rank.Text = card?.RankText() ?? "";
}
