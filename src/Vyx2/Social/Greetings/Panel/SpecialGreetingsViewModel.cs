/*
 * Loads the greetings for one receiver and turns each definition into a row view model.
 * WithContext starts the loading without waiting for it, so RendererViewModels is null at first,
 * and its change notification tells the view that the rows are there. This object owns the rows
 * and disposes them with itself.
 */
using Vyx2.Account;
using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>The greetings that the user can send to a certain player.</summary>
public sealed class SpecialGreetingsViewModel(IGreetingController controller) : ViewModel
{
    private readonly CancellationTokenSource cts = new();

    /// <summary>The greeting to highlight; null for none.</summary>
    public string? DefaultType { get; private set; }

    public ICommand CloseCommand => field ??= new CloseViewModelCommand(this);

    /// <summary>The rows of the list; null until they have loaded.</summary>
    public List<SpecialGreetingRendererViewModel>? RendererViewModels { get; private set => SetField(ref field, value); }

    public SpecialGreetingsViewModel WithContext(Profile theirProfile, string? defaultType)
    {
        // Has no change notification, so it is set before the loading starts; the view reads it
        // when the rows arrive.
        DefaultType = defaultType;
        LoadDefinitions(theirProfile).Detach("The greetings could not be listed");
        return this;
    }

    public override void Dispose()
    {
        cts.Cancel();
        // The list is still null if the panel closes before loading has finished.
        RendererViewModels?.ForEach(row => row.Dispose());
        base.Dispose();
    }

    private async Task LoadDefinitions(Profile theirProfile)
    {
        // A cancellation passes the filter below, so closing the panel while it loads shows no
        // popup. Other exceptions are reported and shown, and then close the panel.
        try
        {
            // The result is dropped: the next line takes the level from theirProfile itself, once
            // this lookup has completed.
            await ProfileManager.Instance.GetProfileLevelFromCacheOrService(theirProfile.Id, cts.Token);
            var greetings = await controller.GetGreetingDefinitions(Current.Profile!.Level, theirProfile.Level, cts.Token);
            RendererViewModels = greetings.ConvertAll(greeting => ViewModelFactory.Create<SpecialGreetingRendererViewModel>().WithContext(theirProfile, greeting));
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e);
            GenericPopupHelper.ShowPopup("VYX2_SOMETHINGWENTWRONG", "VYX2_PLEASETRYLATER", "OK", closeClickOutside: true, PersistentState.NOT_PERSISTANT);
            Close();
        }
    }
}
