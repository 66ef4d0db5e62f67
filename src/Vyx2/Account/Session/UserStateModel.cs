using Zephra.Account;

namespace Vyx2.Account;

/// <summary>Answers whether the player is registered.</summary>
public sealed class UserStateModel : DataModelBase
{
    private static IPrivacyController Privacy => ServiceLocator.GetInstance<IPrivacyController>();

    /// <summary>Whether the player has completed his registration. A logout cancels the request.</summary>
    public async Task<bool> IsUserRegistered(CancellationToken token)
    {
        using var question = CancellationTokenSource.CreateLinkedTokenSource(token, DataModels.Get<UserSession>().CancellationToken);
        return await Privacy.UserCompletedRegistration(question.Token);
    }
}
