namespace Zephra.UI;

/// <summary>Runs a command when a renderer of a list or grid is clicked.</summary>
public sealed class RendererViewBinding : ICommandBinding
{
    private readonly IItemRendererView rendererView;
    private readonly Binder binder;
    private Predicate<ItemRendererEventArgs> validator = static _ => true;
    private ICommand<ItemRendererEventArgs>? adapter;

    internal RendererViewBinding(IItemRendererView rendererView, Binder binder)
    {
        (this.rendererView, this.binder) = (rendererView, binder);
        rendererView.RendererClicked += OnRendererClicked;
    }

    /// <summary>Limits the binding to the clicks that a condition accepts.</summary>
    public RendererViewBinding WithValidator(Predicate<ItemRendererEventArgs> newValidator)
    {
        validator = newValidator;
        return this;
    }

    public RendererViewBindingAdapter<T> To<T>(ICommand<T> command) => Install(command, static _ => default);

    /// <summary>The command gets the id of the clicked renderer.</summary>
    public RendererViewBindingAdapter<string> To(ICommand<string> command) => Install(command, static click => click.Id);

    /// <summary>The command gets the index of the selected model.</summary>
    public RendererViewBindingAdapter<int> To(ICommand<int> command) => Install(command, _ => rendererView.SelectedIndex);

    public void Refresh() => adapter?.RaiseCanExecuteChanged();

    public void Dispose() => rendererView.RendererClicked -= OnRendererClicked;

    private RendererViewBindingAdapter<T> Install<T>(ICommand<T> command, Func<ItemRendererEventArgs, T?> parameterGetter)
    {
        var installed = new RendererViewBindingAdapter<T>(command, parameterGetter);
        adapter = installed;
        return installed;
    }

    private void OnRendererClicked(IItemRenderer sender, ItemRendererEventArgs click)
    {
        if (adapter is null || !validator(click) || !adapter.CanExecute(click))
            return;

        adapter.Execute(click);
        binder.RefreshCommands();
    }
}
