using Stage;
using Stage.UI;
using Vesk.utils.localization;

namespace tricks.match;

/// <summary>A card's whole face, and the name and text of its power. A template sets only the parts that it has.</summary>
public sealed class FullCardRenderer : CardObserver
{
    /// <summary>{0} is the suit and {1} the rank. <see cref="CardPrint.OwnFace"/> goes behind them.</summary>
    [Authored]
    public string cardImageBasePath = "";

    /// <summary>For a face on a canvas.</summary>
    [Authored]
    public Image? card;

    /// <summary>For a face in the world.</summary>
    [Authored]
    public Renderer? cardInWorld;

    [Authored]
    public Label? description;

    [Authored]
    public Label? type;

    public override void DirtyUpdate()
    {
        if (Card is not { } data)
            return;

        ShowIfSpecial(description, data, data.PowerText());
        ShowIfSpecial(type, data, L.LT(data.Name));
        var face = data.Picture(cardImageBasePath, CardPrint.OwnFace(data.SpecialCardName));
        card?.Sprite = face;
        cardInWorld?.Picture = face;
    }

    private static void ShowIfSpecial(Label? label, CardData data, string? text)
    {
        label?.gameObject.IsActive = data.IsSpecialCard;
        if (data.IsSpecialCard)
            label?.Text = text;
    }
}
