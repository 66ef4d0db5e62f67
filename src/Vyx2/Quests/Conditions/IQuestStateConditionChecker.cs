/*
 * Declares an asynchronous, cancellable check of a whole definition of quest conditions.
 */
namespace Vyx2.Quests;

public interface IQuestStateConditionChecker
{
    Task<bool> CheckForConditions(CancellationToken token, QuestsStateConditionDefinition conditions);
}
