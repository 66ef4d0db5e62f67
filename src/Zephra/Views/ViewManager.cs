namespace Zephra.Views;

public sealed class ViewManager : IViewManager;
