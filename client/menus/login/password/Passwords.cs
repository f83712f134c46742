using ravirorade.utils;

namespace ravirorade.menus.prompts.behaviours;

/// <summary>What the forms ask of a new password. A change accepts one letter less than a registration.</summary>
internal static class Passwords
{
    private const int Longest = 63;

    public static bool IsWellFormed(string password, int shortest) =>
        password.Length >= shortest && password.Length <= Longest && ZOVConstants.PasswordMustContainRegex.All(each => each.IsMatch(password));
}
