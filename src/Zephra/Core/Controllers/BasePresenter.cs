using Zephra.UI;

namespace Zephra.Core;

/// <summary>Gives a screen its content and behaviour, and cleans up when the screen closes.</summary>
public abstract class BasePresenter
{
    private UILoadable? view;

    public UILoadable? View
    {
        get => view;
        set
        {
            if (view == value)
                return;

            if (view is not null)
                view.Closed -= Clean;
            view = value;
            if (value is not null)
                value.Closed += Clean;
        }
    }

    public void Show() => View?.Show(withTransition: true);

    public void Hide() => View?.Hide(withTransition: true);

    protected virtual void Clean(UILoadable source)
    {
    }
}
