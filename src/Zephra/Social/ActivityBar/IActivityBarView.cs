namespace Zephra.Social;

public interface IActivityBarView
{
    bool Visible { get; }

    void Close();

    /// <summary>Also while its renderer is being made.</summary>
    bool HasItem(ActivityBarItemModel model);

    Task AddItem(ActivityBarItemModel model, CancellationToken token);

    void MoveRendererToFront(ActivityBarItemModel model);

    bool RemoveItem(ActivityBarItemModel model);

    void Show(bool withTransition);

    void Hide(bool withTransition);

    void OpenSubMenu(ActivityBarItemModel model, bool inviteEnabled);

    /// <summary>Keeps the screens behind the bar out of the room that it takes.</summary>
    void ProcessViewportSize();
}
