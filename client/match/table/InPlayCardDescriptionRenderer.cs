using Stage;
using Stage.UI;

namespace tricks.match;

/// <summary>Tells the power of the card in play.</summary>
public class InPlayCardDescriptionRenderer : InPlayCardObserver
{
    [Authored]
    public Label descriptionText = null!;

    protected override void show(CardData? card) => descriptionText.Text = card is { IsSpecialCard: true } ? describe(card) : "";

    /// <param name="card">It has a power.</param>
    protected virtual string describe(CardData card) => card.PowerText();
}
