using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Helpers that all account screens share: they open in the front layer and report their steps to analytics.</summary>
internal static class AccountScreens
{
    public const string Layer = nameof(UIConfig.FixedLayers.Front);

    /// <summary>Creates the view's model as soon as the view has opened.</summary>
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
