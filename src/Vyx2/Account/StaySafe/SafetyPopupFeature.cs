/*
 * Opens the safety popup on the given layer and raises Closed when it ends, whether the popup
 * closes by itself or a caller uses Close.
 */
using Vyx2.Core;
using Zephra.UI;

namespace Vyx2.Account;

/// <summary>Opens the popup with the safety rules on the layer that the caller names.</summary>
[RegisteredFeature(FeatureType.SafetyPopup, IsSingleton = true)]
public sealed class SafetyPopupFeature : IFeature<string>
{
    private UILoadable? loadable;

    public event Action<IFeature>? Closed;

    public void Open() => throw new NotSupportedException("The safety rules need a layer.");

    public void Open(string parameter)
    {
        loadable = Managers.UIManager.Open<SafetyPopup>(parameter);
        loadable.Closed += OnClosed;
    }

    public void Close()
    {
        // Unsubscribing comes before closing, because a Closed event from the popup would
        // otherwise run this method again.
        if (loadable is not null)
            loadable.Closed -= OnClosed;
        loadable?.Close();
        Closed?.Invoke(this);
    }

    private void OnClosed(UILoadable closed) => Close();
}
