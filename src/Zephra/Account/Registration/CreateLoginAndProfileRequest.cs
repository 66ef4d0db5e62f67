/*
 * Supplies the mutation's text for a player who is created without a bot-check token.
 * CreatePlayerRequest fills in the variables and stores the new player.
 */
namespace Zephra.Account;

/// <summary>Creates a new player without a check for bots.</summary>
public sealed class CreateLoginAndProfileRequest(string loginName, bool isGuest, string newPassword, string culture, string captchaAnswer)
    : CreatePlayerRequest(Mutation, loginName, isGuest, newPassword, culture, captchaAnswer)
{
    /// <summary>
    /// The base inserts a captcha's parameters after the first part and its inputs after the
    /// second. The first part must therefore end inside the parameter list and the second inside
    /// "verify".
    /// </summary>
    private static readonly string[] Mutation =
    [
        "mutation CreateLoginAndProfile($loginName: String!, $password: String!, $gameId: String!, $isGuest: Boolean!, $countryCode: Region!, $checksum: String!",
        "){createLoginProfile(input: { name: $loginName, password: $password, gameId: $gameId, region: $countryCode, isGuest: $isGuest}, verify: { checksum: $checksum",
        " }) {success,loginProfile {loginId,loginName,profileId,profileName,isGuest},error}}",
    ];
}
