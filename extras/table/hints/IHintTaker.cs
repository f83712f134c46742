namespace marro;

/// <summary>A hinter, be it that of an entity or of another view.</summary>
public interface IHintTaker
{
    /// <param name="strength">A flag of the hint view's animator.</param>
    void SetHint(string flavor, string strength, bool value);

    void SetTrigger(string flavor, string trigger);
}
