namespace Zephra.UI;

/// <summary>Calls back and then perhaps closes the popup that the button belongs to.</summary>
public sealed class ViewButtonClickCommand(IOpenable viewModel, Action<IOpenable>? callBack, bool closeOnClick) : Command
{
    public override void Execute()
    {
        callBack?.Invoke(viewModel);
        if (closeOnClick)
            viewModel.Close();
    }
}
