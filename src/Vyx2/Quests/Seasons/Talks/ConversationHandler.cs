using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Knows what a character has to say now, and opens the conversation.</summary>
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

    /// <summary>The pages of the last conversation that he has begun.</summary>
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

    /// <param name="address">The template of the conversation, from now on; empty for the one that it had.</param>
    public void ShowConversation(string? address = null)
    {
        if (!string.IsNullOrEmpty(address))
            templateAddress = address;
        LoadConversation().Detach("A character of the season has not begun to talk");
    }

    /// <summary>Ends when the conversation shows or cannot be shown. One that is open stays as it is.</summary>
    public async Task<View?> LoadConversation()
    {
        if (isOpening || openView.IsAlive())
            return openView;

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
            // The character has gone.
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
}
