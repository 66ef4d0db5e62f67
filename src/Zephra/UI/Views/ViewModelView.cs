using Engine.UI;

namespace Zephra.UI;

/// <summary>A view with a view model. It binds its parts to the model's properties and commands in <see cref="OnViewModelSet"/>.</summary>
public abstract class ViewModelView<TViewModel> : View
    where TViewModel : ViewModel
{
    private TViewModel? viewModel;
    private Binder? binder;
    private bool hasStarted;

    /// <summary>The view owns its model: it disposes the model when another one replaces it or when the view is destroyed.</summary>
    [NotAuthored]
    public TViewModel? ViewModel
    {
        get => viewModel;
        set
        {
            if (value == viewModel)
                return;

            ClearViewModel();
            viewModel = value;
            if (viewModel is null)
                return;

            viewModel.Closed += Close;
            if (hasStarted)
                InitViewModel();
        }
    }

    /// <summary>Whether the view disposes its model. False for a part of another view, whose model must outlive the part.</summary>
    protected virtual bool OwnsViewModel => true;

    private Binder Bindings => binder ?? throw new InvalidOperationException($"{this} has no view model to bind to.");

    public void RefreshCommands() => binder?.RefreshCommands();

    /// <summary>Connects the view with its model. Called when the view has started and has a model.</summary>
    protected abstract void OnViewModelSet();

    protected virtual void OnViewModelUnsetting()
    {
    }

    protected PropertyBinding Bind(string propertyName) => Bindings.Bind(propertyName);

    protected ButtonBinding Bind(Button button) => Bindings.Bind(button);

    protected RendererViewBinding Bind(IItemRendererView rendererView) => Bindings.Bind(rendererView);

    protected bool Unbind(PropertyBinding binding) => Bindings.Unbind(binding);

    protected void UnbindAll() => binder?.UnbindAll();

    protected override void OnStarted()
    {
        hasStarted = true;
        InitViewModel();
    }

    protected override void Release()
    {
        ClearViewModel();
        base.Release();
    }

    private void InitViewModel()
    {
        if (viewModel is null)
            return;

        binder = new Binder(viewModel);
        OnViewModelSet();
    }

    private void ClearViewModel()
    {
        if (viewModel is null)
            return;

        if (binder is not null)
            OnViewModelUnsetting();
        viewModel.Closed -= Close;
        if (OwnsViewModel)
            viewModel.Dispose();
        viewModel = null;
        binder?.Dispose();
        binder = null;
    }
}
