using lib.ravirorade.src.localization;
using Stage;
using Stage.UI;
using Vesk.utils.localization;
using zyv.core;

namespace localization;

/// <summary>Gives the label on its object the text of a key, each time it appears.</summary>
public sealed class GlxLocalizer : Component, IOnActivated
{
    /// <summary>For scenes and templates, which may be built before there are texts. Later, set <see cref="LocKey"/>.</summary>
    [Authored]
    internal string locKey = "";

    private bool attemptedGetSubsitutor;
    private AbstractLocalizationSubstitutor? substitutor;
    private Label? label;

    /// <summary>A new key shows at once.</summary>
    public string LocKey
    {
        get => locKey;
        set
        {
            locKey = value;
            localizeText();
        }
    }

    public Label Label => label = label.OrNone() ?? this.GetComponentOrThrow<Label>();

    /// <summary>Looked for once: most labels have none.</summary>
    private AbstractLocalizationSubstitutor? Substitutor
    {
        get
        {
            if (!attemptedGetSubsitutor)
                (substitutor, attemptedGetSubsitutor) = (Get<AbstractLocalizationSubstitutor>(), true);
            return substitutor.OrNone();
        }
    }

    public void OnActivated() => localizeText();

    private void localizeText() => Label.Text = L.LT(Substitutor?.Substitute(locKey.Trim()) ?? locKey).Replace("<br>", "\n");
}
