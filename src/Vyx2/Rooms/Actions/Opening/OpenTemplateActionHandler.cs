/*
 * Opens a view by its catalogue key and, once it has loaded, hands the prop to the components in
 * it that want one.
 */
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Rooms;

public sealed class OpenTemplateActionHandler : AsyncActionHandler<OpenTemplateAction>
{
    protected override async Task Perform()
    {
        if (TryGetValidKey(action.CatalogKey) is not { } key)
            return;

        var view = await ServiceLocator.GetInstance<IViewManager>().OpenExclusiveTemplateAsync<IView>(key, action.Layer.ToString(), CancellationToken.None);
        // The view or the prop may be gone after the wait, so both are checked again. Inactive
        // children receive the prop too.
        if (view is Component root && root.IsAlive() && roomViewer.TryGetPropFromId(propId, out var prop))
            root.GetAllInChildren<IPropUser>(includeInactive: true).ForEach(user => user.SetProp(prop));
    }

    private string? TryGetValidKey(string? originalKey)
    {
        if (string.IsNullOrEmpty(originalKey))
        {
            Report.Error("A prop was to open a view, but its catalogue key is empty");
            return null;
        }

        if (!action.UseRemoteConfig)
            return originalKey;
        // The remote key wins if it has text. Otherwise the miss is reported and the action's own
        // key is used.
        if (RemoteConfigData.GetStringValue(action.CatalogRemoteConfigKey ?? "") is { Length: > 0 } remoteKey)
            return remoteKey;

        Report.Error($"The key {action.CatalogRemoteConfigKey} was not found in the remote configuration");
        return originalKey;
    }
}
