using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>What the screens of the account have in common: they lie in front, and their steps are followed.</summary>
internal static class AccountScreens
{
    public const string Layer = nameof(UIConfig.FixedLayers.Front);

    /// <summary>Gives a view its model as soon as it is open.</summary>
    public static void Show<TView, TModel>(this Task<TView?> opening, Func<TModel> createModel)
        where TView : ViewModelView<TModel>
        where TModel : ViewModel => Fill(opening, createModel).Detach($"{typeof(TView).Name} did not open");

    public static Task<TView?> OpenInFront<TView>(this IViewManager viewManager, string template)
        where TView : View => viewManager.OpenTemplateAsync<TView>(template, Layer, CancellationToken.None);

    public static void TraverseLogin(this IAnalyticsPathManager paths, string location) =>
        paths.TraversePath(QuillfenPathConstants.PATH_LOGIN, location, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);

    public static void TraverseEmailRegistration(this IAnalyticsPathManager paths, string location) =>
        paths.TraversePath(QuillfenPathConstants.PATH_EMAIL_REGISTRATION, location, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);

    private static async Task Fill<TView, TModel>(Task<TView?> opening, Func<TModel> createModel)
        where TView : ViewModelView<TModel>
        where TModel : ViewModel
    {
        if (await opening is { } view)
            view.ViewModel = createModel();
    }
}
