namespace Zephra.Social;

public interface IActivityBarView
{
    bool Visible { get; }

    void Close();

    /// <summary>Whether the player is on the bar. Already true while his renderer is being created.</summary>
    bool HasItem(ActivityBarItemModel model);

    Task AddItem(ActivityBarItemModel model, CancellationToken token);

    void MoveRendererToFront(ActivityBarItemModel model);

    bool RemoveItem(ActivityBarItemModel model);

    void Show(bool withTransition);

    void Hide(bool withTransition);

    void OpenSubMenu(ActivityBarItemModel model, bool inviteEnabled);

    /// <summary>Shrinks the area of the screens behind the bar, so that the bar does not cover them.</summary>
    void ProcessViewportSize();
}
