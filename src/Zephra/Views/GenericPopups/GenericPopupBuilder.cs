/*
 * Collects a popup's texts and commands in one view model, which the With methods fill and Build
 * hands out. Texts are translated as soon as a With method is called, and a second call for the
 * same part replaces the first. A button's text and its command are set together.
 */
using Zephra.Localisation;

namespace Zephra.Views;

/// <summary>Puts a popup together from the keys of its texts.</summary>
public sealed class GenericPopupBuilder(ILocalizationManager localizationManager, IViewManager viewManager)
{
    private readonly GenericPopupViewModelConstructed viewModel = new(viewManager);

    /// <summary>
    /// The injector supplies the localization and view managers that the constructor asks for.
    /// </summary>
    public static GenericPopupBuilder Create() => ServiceLocator.GetInstance<IInjector>().Create<GenericPopupBuilder>()!;

    public GenericPopupBuilder WithHeader(string headerKey, object?[]? localeArguments = null)
    {
        viewModel.Header = localizationManager.Translate(headerKey, localeArguments);
        return this;
    }

    public GenericPopupBuilder WithBody(string bodyKey, object?[]? localeArguments = null)
    {
        viewModel.Body1 = localizationManager.Translate(bodyKey, localeArguments);
        return this;
    }

    public GenericPopupBuilder WithAcceptButton(string buttonKey, Action<IOpenable>? callBack = null, bool closeOnClick = true)
    {
        viewModel.Accept = localizationManager.Translate(buttonKey);
        viewModel.AcceptCommand = new ViewButtonClickCommand(viewModel, callBack, closeOnClick);
        return this;
    }

    public GenericPopupBuilder WithDeclineButton(string buttonKey, Action<IOpenable>? callBack = null, bool closeOnClick = true)
    {
        viewModel.Decline = localizationManager.Translate(buttonKey);
        viewModel.DeclineCommand = new ViewButtonClickCommand(viewModel, callBack, closeOnClick);
        return this;
    }

    /// <summary>
    /// Returns the builder's own view model, not a copy, so a With call after this still changes
    /// the popup handed out.
    /// </summary>
    public IOpenable Build() => viewModel;
}
