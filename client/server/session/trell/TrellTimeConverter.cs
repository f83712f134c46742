using System.ComponentModel;
using System.Globalization;
using zyv.core.trellServer;

namespace zyv.core.networking.trellServer;

/// <summary>Lets a <see cref="TrellTime"/> be read from the bare number as which it travels.</summary>
public sealed class TrellTimeConverter : TypeConverter
{
    public override bool CanConvertFrom(ITypeDescriptorContext? context, Type sourceType) =>
        sourceType == typeof(long) || sourceType == typeof(int) || base.CanConvertFrom(context, sourceType);

    public override bool CanConvertTo(ITypeDescriptorContext? context, Type? destinationType) =>
        destinationType == typeof(long) || base.CanConvertTo(context, destinationType);

    public override object? ConvertFrom(ITypeDescriptorContext? context, CultureInfo? culture, object value) => value switch
    {
        long milliseconds => new TrellTime(milliseconds),
        int milliseconds => new TrellTime(milliseconds),
        _ => base.ConvertFrom(context, culture, value),
    };

    public override object? ConvertTo(ITypeDescriptorContext? context, CultureInfo? culture, object? value, Type destinationType) =>
        value is TrellTime time && destinationType == typeof(long) ? time.timestamp : base.ConvertTo(context, culture, value, destinationType);
}
