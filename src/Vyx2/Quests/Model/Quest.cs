using System.Globalization;
using Vyx2.Rewards;

namespace Vyx2.Quests;

/// <summary>A quest with its parts and the player's progress. Online quests are stored on the server; all others exist only in the client.</summary>
public sealed class Quest
{
    private static readonly Dictionary<string, IntroQuestId> IntroQuestIds = Enum.GetValues<IntroQuestId>().ToDictionary(id => id.ToString());

    public Quest(string id)
    {
        Id = id;
        IntroQuestId = IntroQuestIds.GetValueOrDefault(id);
    }

    public Quest(IntroQuestId id)
        : this(id.ToString())
    {
    }

    /// <summary>Raised if a state of the quest has changed, or if a quest that contains it was started or stopped.</summary>
    public event Action? StateUpdated;

    /// <summary>The chapter or step of the guided tour. None for all other quests.</summary>
    public IntroQuestId IntroQuestId { get; set; }

    public string Id { get; private set; }

    public Quest? Parent { get; set; }

    public bool IsOnline
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether the quest is offered to the player.</summary>
    public bool IsAvailable
    {
        get;
        set => Change(ref field, value);
    }

    public bool IsActive
    {
        get;
        set
        {
            Change(ref field, value);
            DispatchStateInHierarchyChanged();
        }
    }

    public bool Completed
    {
        get;
        set => Change(ref field, value);
    }

    public bool Awarded
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Number of finished steps. Changes do not raise <see cref="StateUpdated"/>.</summary>
    public int Progress { get; set; }

    public int Target { get; set; }

    public List<Quest> Parts { get; } = [];

    /// <summary>The part that the player has to do now.</summary>
    public Quest? CurrentPart { get; set; }

    /// <summary>A quest that must be finished before this one. Null for none.</summary>
    public Quest? RequiredQuest { get; set; }

    public bool CanAccept => !IsActive && !Completed && IsAvailable && IsOnline;

    public bool CanComplete => !Completed && !Awarded && IsActive && IsAvailable && IsOnline && Progress + RestingParts == Target;

    public bool CanAcceptIntroQuest => !Completed && (IsAvailable || !IsOnline);

    public bool CanCompleteIntroQuest => !Completed && IsActive && (IsAvailable || !IsOnline);

    public bool IsFullyProgressed => Progress != 0 || IsOnline ? Progress == Target : Completed;

    public bool IsActiveInHierarchy => IsActive && Parent is null or { IsActiveInHierarchy: true };

    public bool HasRequiredInHierarchy =>
        IsActive && RequiredQuest is null or { Completed: true, Awarded: true } && Parent is null or { HasRequiredInHierarchy: true };

    public bool HasFulfilledRequirement => (Completed || Awarded) && AllRequirementsFulfilled;

    public bool AllRequirementsFulfilled => RequiredQuest is null or { HasFulfilledRequirement: true };

    /// <summary>Number of chapters without which the tour can end for this player.</summary>
    private int RestingParts => Parts.Count(static part => !part.Completed && IntroQuestInfo.Rests(part.IntroQuestId));

    private bool IsIntroQuest => IntroQuestId != IntroQuestId.none;

    public int GetCurrentStepAssumingLinear() => Progress;

    public int GetMaxStepsAssumingLinear() => Target;

    /// <summary>Starts the quest. It stays inactive if the server refuses.</summary>
    public async Task AcceptQuest(CancellationToken token = default)
    {
        if (IsOnline)
        {
            await QuestManager.SetQuestActiveState(this, active: true);
        }
        else
        {
            IsActive = true;
            QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Active);
        }

        if (!IsActive)
            return;

        FlowEvents.Raise(VYXEvents.QuestAccepted, Id);
        TryPublishIntroQuestEvent(IntroQuestEventType.Accepted);
    }

    /// <summary>Stops the quest. The player leaves it even if the server could not be told.</summary>
    public async Task AbandonQuest(CancellationToken token = default)
    {
        if (IsOnline)
        {
            await QuestManager.SetQuestActiveState(this, active: false);
        }
        else
        {
            if (IsActive && !Completed)
                QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Inactive);
            IsActive = false;
        }

        IntroQuestUiDb.RemoveUiHelpers();
        FlowEvents.Raise(VYXEvents.QuestAbandoned, Id);
        TryPublishIntroQuestEvent(IntroQuestEventType.Abandoned);
    }

    /// <summary>Completes the quest. Returns whether it is completed afterwards.</summary>
    public async Task<bool> Complete(CancellationToken token = default)
    {
        if (Completed)
            return true;

        IntroQuestUiDb.RemoveUiHelpers();
        var rewards = (0, 0, 0);
        if (IsOnline)
        {
            if (!await QuestManager.SetServerQuestAsCompleted(this))
                return Completed;

            rewards = GetRewardsData();

            // Some quests bring a badge.
            ServiceLocator.Find<IGenericRewardPopups>()?.ShowUnseenAchievements();
        }
        else if (IsIntroQuest)
        {
            Completed = true;
            QuestEventHandler.SendQuillfenQuestEvent(this, QuestState.Complete);
        }
        else
        {
            Report.Error("Quest was not online, can't complete!!", Id);
            return Completed;
        }

        FlowEvents.Raise(VYXEvents.QuestCompleted, (Id, rewards));
        TryPublishIntroQuestEvent(IntroQuestEventType.Completed);
        return true;
    }

    public void UnComplete()
    {
        Completed = false;
        IntroQuestUiDb.RemoveUiHelpers();
    }

    /// <summary>Copies the quest with its parts. Progress and event listeners are not copied.</summary>
    public Quest Clone(Quest? newParent)
    {
        var clone = new Quest(Id) { IsAvailable = IsAvailable, IsActive = IsActive, Completed = Completed, Awarded = Awarded };
        foreach (var part in Parts)
        {
            var copy = part.Clone(clone);
            clone.Parts.Add(copy);
            if (part == CurrentPart)
                clone.CurrentPart = copy;
        }

        clone.Parent = newParent;
        return clone;
    }

    /// <summary>The rewards for completing the quest. Fame that depends on the player's level is returned as 0.</summary>
    public (int Xp, int Soft, int Hard) GetRewardsData()
    {
        if (!QuestsDatabase.TryGetEventQuestOnlineDefinition(Id, out var definition))
            return (0, 0, 0);

        _ = int.TryParse(definition.XpReward, NumberStyles.Integer, CultureInfo.InvariantCulture, out var xp);
        return (xp, definition.GetCurrencyReward("soft"), definition.GetCurrencyReward("hard"));
    }

    public void TryPublishIntroQuestEvent(IntroQuestEventType type)
    {
        if (IsIntroQuest)
            EventBus.Instance.Publish(new IntroQuestEvent(IntroQuestId, type));
    }

    /// <summary>Clears the quest when the player signs out. Answers that arrive later then change nothing visible.</summary>
    public void Dispose()
    {
        StateUpdated = null;
        Parts.Clear();
        IntroQuestId = IntroQuestId.none;
        Id = "";
        Parent = null;
        CurrentPart = null;
        IsOnline = IsAvailable = IsActive = Completed = false;
    }

    private void Change(ref bool flag, bool value)
    {
        if (flag == value)
            return;

        flag = value;
        Receivers.Tell(StateUpdated, receiver => receiver());
    }

    private void DispatchStateInHierarchyChanged()
    {
        foreach (var part in Parts.ToArray())
        {
            part.DispatchStateInHierarchyChanged();
            Receivers.Tell(part.StateUpdated, receiver => receiver());
        }
    }
}
