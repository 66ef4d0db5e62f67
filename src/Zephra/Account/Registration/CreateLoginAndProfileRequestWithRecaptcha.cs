/*
 * Supplies the mutation's text with a place for the bot-check token, which it hands to
 * CreatePlayerRequest together with an optional captcha answer. The base class builds the
 * variables and stores the new player.
 */
namespace Zephra.Account;

/// <summary>Creates a new player and sends a token that proves that he is not a bot.</summary>
public sealed class CreateLoginAndProfileRequestWithRecaptcha(
    string loginName, bool isGuest, string newPassword, string culture, string captchaToken, string captchaAnswer = "")
    : CreatePlayerRequest(Mutation, loginName, isGuest, newPassword, culture, captchaAnswer, captchaToken)
{
    /// <summary>
    /// The parts are split where the base inserts a captcha: at the end of the parameter list and
    /// at the end of "verify". The token's variable name must match the key that the base class
    /// uses.
    /// </summary>
    private static readonly string[] Mutation =
    [
        "mutation create ($loginName: String!, $password: String!, $gameId: String!, $isGuest: Boolean!, $countryCode: Region!, $checksum: String!, $recaptchaV3Token: String ",
        "){createLoginProfile(input: { name: $loginName, password: $password, gameId: $gameId, region: $countryCode, isGuest: $isGuest }, verify: {checksum: $checksum, recaptchaV3Token: $recaptchaV3Token ",
        "} ) {success,loginProfile {loginId,loginName,profileId,profileName,isGuest},error}}",
    ];
}
