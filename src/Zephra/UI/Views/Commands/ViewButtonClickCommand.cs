namespace Zephra.UI;

/// <summary>Calls back when a popup's button is clicked, and then closes the popup if wanted.</summary>
public sealed class ViewButtonClickCommand(IOpenable viewModel, Action<IOpenable>? callBack, bool closeOnClick) : Command
{
    public override void Execute()
    {
        callBack?.Invoke(viewModel);
        if (closeOnClick)
            viewModel.Close();
    }
}
