using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Holds the present conversation of a character and opens it.</summary>
public sealed class ConversationHandler : Component
{
    private string templateAddress = "conersation_base_layout";
    private ISeasonalEventModel record = null!;
    private IQuest quest = null!;
    private ConversationMainView? openView;
    private bool isOpening;

    /// <summary>The pages of the conversation that was opened last.</summary>
    public IReadOnlyList<IConversationModel>? LastTalk { get; private set; }

    public void SetModel(ISeasonalEventModel model, IQuest conversationQuest) => (record, quest) = (model, conversationQuest);

    /// <param name="address">Asset key of the template for this and all later conversations. Empty to keep the present one.</param>
    public void ShowConversation(string? address = null)
    {
        if (!string.IsNullOrEmpty(address))
            templateAddress = address;
        LoadConversation().Detach("A character of the season has not begun to talk");
    }

    /// <summary>
    /// Opens the conversation, unless it is already open. Returns null if it could not be opened, or if the host has said instead that the story is over.
    /// </summary>
    public async Task<View?> LoadConversation()
    {
        if (isOpening || openView.IsAlive())
            return openView;

        if (record.IsTooLate)
        {
            SayThatItIsTooLate();
            return null;
        }

        if (record.ConversationModel is null)
        {
            if (record.Triggers is null)
                Report.Error("Trying to load conversation without model");
            HandlerTriggers();
            return null;
        }

        isOpening = true;
        try
        {
            openView = await ServiceLocator.GetInstance<IViewManager>().OpenTemplateAsync<ConversationMainView>(templateAddress, "Back", Lifetime);
            openView?.ViewModel = ViewModelFactory.Create<ConversationViewModel>().WithContext(record, quest, openView.GetConversationContainer());
            LastTalk = record.ConversationModel;
        }
        catch (OperationCanceledException)
        {
            // The character was removed while the conversation was loading.
        }
        catch (Exception e)
        {
            openView.OrNull()?.Close();
            Report.Exception(e, "LoadConversation failed " + templateAddress);
        }
        finally
        {
            isOpening = false;
        }

        return openView;
    }

    public void HandlerTriggers()
    {
        foreach (var trigger in record.Triggers ?? [])
            EventBus.Instance.Publish(new SeasonalEventTriggersEvent(trigger));
    }

    /// <summary>Lets the host say that the story is over, in place of a new task.</summary>
    internal static void SayThatItIsTooLate() => Controllers.Get<HostNotificationPopupHandler>().Open(
        new HostNotificationData { Locale = "VYX2_SEASON_NO_NEW_TASK", HostImage = "host_face", TimeToExist = 5f });
}
