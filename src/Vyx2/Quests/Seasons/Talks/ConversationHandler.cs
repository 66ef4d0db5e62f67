using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Holds the present conversation of a character and opens it.</summary>
public sealed class ConversationHandler : Component
{
    private string templateAddress = "conersation_base_layout";
    private IReadOnlyList<IConversationModel>? pages;
    private IQuest? quest;
    private QuestState questAction;
    private IReadOnlyList<SeasonalEventTriggerName>? triggers;
    private int until;
    private ConversationMainView? openView;
    private bool isOpening;

    /// <summary>Whether the conversation gives the player a new task, or leads him to who gives it.</summary>
    public bool LeadsToNextTask { get; set; }

    /// <summary>Whether the story is over, so that a new task would be gone in the next room.</summary>
    public bool IsTooLate => LeadsToNextTask && RunningSeason.IsOver;

    /// <summary>The pages of the conversation that was opened last.</summary>
    public IReadOnlyList<IConversationModel>? LastTalk { get; private set; }

    public void SetModel(
        IReadOnlyList<IConversationModel>? model, IQuest conversationQuest, QuestState action, IReadOnlyList<SeasonalEventTriggerName>? followingTriggers, int untilDay = 0)
    {
        until = untilDay;
        pages = model;
        quest = conversationQuest;
        questAction = action;
        triggers = followingTriggers;
    }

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

        if (IsTooLate)
        {
            SayThatItIsTooLate();
            return null;
        }

        if (pages is null)
        {
            if (triggers is null)
                Report.Error("Trying to load conversation without model");
            HandlerTriggers();
            return null;
        }

        isOpening = true;
        try
        {
            openView = await ServiceLocator.GetInstance<IViewManager>().OpenTemplateAsync<ConversationMainView>(templateAddress, "Back", Lifetime);
            openView?.ViewModel = ViewModelFactory.Create<ConversationViewModel>().WithContext(pages, quest!, questAction, triggers, openView.GetConversationContainer(), until);
            LastTalk = pages;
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
        foreach (var trigger in triggers ?? [])
            EventBus.Instance.Publish(new SeasonalEventTriggersEvent(trigger));
    }

    /// <summary>Lets the host say that the story is over, in place of a new task.</summary>
    internal static void SayThatItIsTooLate() => Controllers.Get<HostNotificationPopupHandler>().Open(
        new HostNotificationData { Locale = "VYX2_SEASON_NO_NEW_TASK", HostImage = "host_face", TimeToExist = 5f });
}
