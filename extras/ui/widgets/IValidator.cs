namespace validators;

/// <summary>One condition by which a template shows, hides or locks something.</summary>
public interface IValidator
{
    bool Valid { get; set; }
}
