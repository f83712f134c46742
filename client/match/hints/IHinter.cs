namespace ravirorade.match.hints;

/// <summary>Shows the hints of one entity, once it has registered with the <see cref="ZOVHintManager"/>.</summary>
public interface IHinter
{
    void SetHint(string flavor, bool value);
}
