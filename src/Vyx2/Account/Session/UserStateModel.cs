using Zephra.Account;

namespace Vyx2.Account;

/// <summary>What the player may do now.</summary>
public sealed class UserStateModel : DataModelBase
{
    private static IPrivacyController Privacy => ServiceLocator.GetInstance<IPrivacyController>();

    /// <summary>Whether he has completed his registration. His logout cancels the question.</summary>
    public async Task<bool> IsUserRegistered(CancellationToken token)
    {
        using var question = CancellationTokenSource.CreateLinkedTokenSource(token, DataModels.Get<UserSession>().CancellationToken);
        return await Privacy.UserCompletedRegistration(question.Token);
    }

    public Task<bool> UserIsAllowedToOpenChatting(CancellationToken token) => Privacy.UserIsAllowedToOpenFeature(UserPermission.Chat, token);
}
