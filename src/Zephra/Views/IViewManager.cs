namespace Zephra.Views;

/// <summary>Opens views, and finds those that are open.</summary>
public interface IViewManager;
