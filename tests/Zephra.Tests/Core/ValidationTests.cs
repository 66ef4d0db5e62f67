/*
 * Lists names and mail addresses with the verdicts expected of UsernameValidator and
 * EmailValidator. The rows sit on the edges of the rules, and those that break two rules also fix
 * which is reported first.
 */
namespace Zephra.Tests;

public sealed class ValidationTests
{
    /// <summary>
    /// Twenty-five letters pass and 26 do not; four digits pass and five do not. Two spaces are
    /// reported before too many digits, and those before an invalid character. Words are split at
    /// capitals as well as at separators, so QueenOfTheCats has four and fails, while single
    /// letters do not tip the count in Queen of my A B. Accented letters depend on the culture.
    /// </summary>
    [Theory]
    [InlineData("abc", "TooShort")]
    [InlineData("abcdefghijklmnopqrstuvwxyz", "TooLong")]
    [InlineData("abcdefghijklmnopqrstuvwxy", "")]
    [InlineData("a b c d", "")]
    [InlineData("abc  d", "TwoSpaces")]
    [InlineData("abc  12345", "TwoSpaces")]
    [InlineData("a1b2c3d4", "")]
    [InlineData("a1b2c3d4e5!", "TooManyDigits")]
    [InlineData("abcd!", "InvalidChar")]
    [InlineData("QueenOfTheCats", "TooManyWords")]
    [InlineData("Queen of_the-cats", "TooManyWords")]
    [InlineData("Queen of my A B", "")]
    [InlineData("Jürgen", "InvalidChar")]
    [InlineData("Jürgen", "", "de-DE")]
    [InlineData("Éric", "", "fr-FR")]
    public void Names_follow_the_rules(string name, string error, string culture = "en-US") =>
        Assert.Equal(error, new UsernameValidator(culture).Validate(name).Error);

    /// <summary>
    /// The flag lifts only the lower limit; 26 letters remain too long.
    /// </summary>
    [Theory]
    [InlineData("abc", true)]
    [InlineData("abcdefghijklmnopqrstuvwxyz", false)]
    public void Short_names_may_be_allowed_and_long_ones_never(string name, bool isValid) =>
        Assert.Equal(isValid, new UsernameValidator("en-US").Validate(name, allowShortName: true).IsValid);

    /// <summary>
    /// The row with a final line break matters because $ in a .NET pattern also matches just before
    /// one. Null and blank text give false and do not throw.
    /// </summary>
    [Theory]
    [InlineData("a@b.cd", true)]
    [InlineData("first.last-1@mail.example.org", true)]
    [InlineData("\"first last\"@example.org", true)]
    [InlineData("a@[127.0.0.1]", true)]
    [InlineData("a@b.c", false)]
    [InlineData("a..b@example.org", false)]
    [InlineData(".a@example.org", false)]
    [InlineData("a b@example.org", false)]
    [InlineData("a@example.org\n", false)]
    [InlineData("a@@example.org", false)]
    [InlineData("   ", false)]
    [InlineData(null, false)]
    public void Mail_addresses_follow_the_rules(string? address, bool isValid) =>
        Assert.Equal(isValid, EmailValidator.IsValidEmailAddress(address));
}
