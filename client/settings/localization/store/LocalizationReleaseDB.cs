namespace zyv.core.sqlite.localization;

/// <summary>What every store of texts starts from: a database without tables, whose errors are those of texts.</summary>
public class LocalizationReleaseDB : CoreDB
{
    private ILocalizationErrorHandler? errorHandler;

    /// <summary>Takes only an <see cref="ILocalizationErrorHandler"/>.</summary>
    public override IErrorHandler ErrorHandler
    {
        get => LocalizationErrors;
        set => errorHandler = (ILocalizationErrorHandler)value ?? throw new InvalidOperationException("Cannot set ErrorHandler to null");
    }

    internal ILocalizationErrorHandler LocalizationErrors => errorHandler ??= new DefaultLocalizationErrorHandler(this);

    protected override void initialize()
    {
    }
}
