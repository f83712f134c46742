namespace zyv.core.commerce.messages.incoming;

/// <summary>Reads what the server adds to <see cref="ProductsOpened"/> now and then.</summary>
public static class ProductsOpenedUtil
{
    public static bool tryGetAdditionalData(this ProductsOpened message, string key, out object? value)
    {
        value = null;
        return message.AdditionalData?.TryGetValue(key, out value) ?? false;
    }

    public static bool getBoolOrDefault(this ProductsOpened message, string key, bool defaultValue) =>
        message.tryGetAdditionalData(key, out var value) && value is bool known ? known : defaultValue;

    /// <summary>Whether the player no longer owns what was opened.</summary>
    public static bool GetDecrementItemCount(this ProductsOpened message) => message.getBoolOrDefault("DecrementItemCount", true);
}
