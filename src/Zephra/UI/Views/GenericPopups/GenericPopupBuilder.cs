using Engine.Text;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Builds a popup from translation keys. A click on a button calls back with the popup and then closes it, unless told not to.</summary>
public sealed class GenericPopupBuilder(ILocalizationManager localizationManager)
{
    private GenericPopupViewModelConstructed viewModel = ViewModelFactory.Create<GenericPopupViewModelConstructed>();

    public static GenericPopupBuilder Create() => ServiceLocator.GetInstance<IInjector>().Create<GenericPopupBuilder>()!;

    public GenericPopupBuilder WithHeader(string headerKey, object?[]? localeArguments = null)
    {
        viewModel.Header = localizationManager.Translate(headerKey, RichText.Escape(localeArguments));
        viewModel.CornerDecoStyleName ??= BadNews.DecorationOf(headerKey);
        return this;
    }

    public GenericPopupBuilder WithBody(string bodyKey, object?[]? localeArguments = null)
    {
        viewModel.Body1 = localizationManager.Translate(bodyKey, RichText.Escape(localeArguments));
        return this;
    }

    public GenericPopupBuilder WithSecondBody(string bodyKey)
    {
        viewModel.Body2 = localizationManager.Translate(bodyKey);
        return this;
    }

    public GenericPopupBuilder WithAcceptButton(string buttonKey, Action<IOpenable>? callBack = null, bool closeOnClick = true)
    {
        (viewModel.Accept, viewModel.AcceptCommand) = Button(buttonKey, callBack, closeOnClick);
        return this;
    }

    public GenericPopupBuilder WithDeclineButton(string buttonKey, Action<IOpenable>? callBack = null, bool closeOnClick = true)
    {
        (viewModel.Decline, viewModel.DeclineCommand) = Button(buttonKey, callBack, closeOnClick);
        viewModel.DeclineIsHarmless = callBack is null;
        return this;
    }

    public GenericPopupBuilder WithLink(string linkTextKey, Action<IOpenable>? callBack = null, bool closeOnClick = true)
    {
        (viewModel.Link, viewModel.LinkCommand) = Button(linkTextKey, callBack, closeOnClick);
        return this;
    }

    public GenericPopupBuilder WithBackButton(Action<IOpenable>? callBack = null)
    {
        viewModel.ShowBackButton = true;
        viewModel.BackCommand = new ViewButtonClickCommand(viewModel, callBack, closeOnClick: true);
        return this;
    }

    public GenericPopupBuilder WithCloseOnOverlayClick()
    {
        viewModel.OverlayCloseOnClick = true;
        return this;
    }

    /// <param name="style">The label of an image style.</param>
    public GenericPopupBuilder WithCustomCornerDecoStyle(string style)
    {
        viewModel.CornerDecoStyleName = style;
        return this;
    }

    /// <summary>Changes an existing popup instead of building a new one.</summary>
    public GenericPopupBuilder WithContext(GenericPopupViewModelConstructed viewModel)
    {
        this.viewModel = viewModel;
        return this;
    }

    public IOpenable Build() => viewModel;

    /// <summary>
    /// Opens the popup with two buttons and waits for the answer. Escape declines unless the popup has another way out, so add one if
    /// declining costs the player something.
    /// </summary>
    /// <returns>Whether the player accepted; null if the popup closed without an answer.</returns>
    public async Task<bool?> Ask(string acceptKey, string declineKey, CancellationToken token)
    {
        bool? answer = null;
        WithAcceptButton(acceptKey, _ => answer = true).WithDeclineButton(declineKey, _ => answer = false);
        viewModel.DeclineIsHarmless = true;
        await OpenAndWait(PersistentState.NOT_PERSISTANT, token);
        return answer;
    }

    /// <summary>Opens the popup and waits until it is closed.</summary>
    public async Task OpenAndWait(PersistentState persistent, CancellationToken token)
    {
        var popup = viewModel;
        try
        {
            await popup.Open(nameof(UIConfig.FixedLayers.Front), persistent, token);
            await App.Loop.Until(() => popup.IsClosed || popup.HasEnded, token);
        }
        finally
        {
            popup.Close();
        }
    }

    private (string Text, ICommand Command) Button(string key, Action<IOpenable>? callBack, bool closeOnClick) =>
        (localizationManager.Translate(key), new ViewButtonClickCommand(viewModel, callBack, closeOnClick));
}
