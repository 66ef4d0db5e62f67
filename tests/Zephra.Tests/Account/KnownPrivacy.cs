/*
 * Stands in for the privacy service so that tests can decide what a player may do without a
 * server. Install puts it into the injector together with a controller built on top of it, and
 * both then answer from the one State object.
 */
using Zephra.Account;
using Zephra.Core;

namespace Zephra.Tests;

/// <summary>A privacy state that the test sets, in place of the backend's. It begins as that of a registered adult who may chat.</summary>
public class KnownPrivacy : IPrivacyService
{
    /// <summary>
    /// The same object is handed out by each query, so a test changes it in place and the next
    /// question sees the change.
    /// </summary>
    public UserPrivacyState State { get; } = new()
    {
        LegalState = { State = LegalProcessState.Completed },
        Permissions = { [UserPermission.Chat] = PermissionState.Yes },
    };

    /// <summary>
    /// Changing State does not call this.
    /// </summary>
    public Action? PermissionsUpdated { get; set; }

    public UserPrivacyState? Known => State;

    public KnownPrivacy Install()
    {
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IPrivacyService>(this);
        injector.Register<IPrivacyController>(new PrivacyController(this));
        return this;
    }

    public Task<UserPrivacyState> GetPrivacyState(bool refresh, CancellationToken ct) => Task.FromResult(State);

    public Task<bool> UserCompletedRegistration(CancellationToken ct) => Task.FromResult(State.LegalState.State == LegalProcessState.Completed);

    public Task<bool> UserIsUnderage(CancellationToken ct) => Task.FromResult(State.LegalState.IsUnderage);

    public virtual Task<PermissionState> GetPermissionStateForFeature(string featureName, CancellationToken ct) =>
        Task.FromResult(State.GetPermissionForFeature(featureName));

    /// <summary>
    /// This and the setters below throw at once, so a test that reaches one by mistake fails
    /// instead of going on with an unchanged state.
    /// </summary>
    public Task SetYearOfBirth(int year, CancellationToken ct) => throw new NotSupportedException();

    public Task SetMonthOfBirth(int month, CancellationToken ct) => throw new NotSupportedException();

    public Task<bool> SetUserParentEmail(string parentEmail, CancellationToken ct) => throw new NotSupportedException();

    public Task<bool> SetUserAcceptedTerms(CancellationToken ct) => throw new NotSupportedException();
}
