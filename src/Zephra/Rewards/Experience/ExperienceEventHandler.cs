/*
 * Sends each ExperienceEvent to the matching ExperienceController method, through virtual methods
 * that a subclass can override one by one. The type decides the cast, so a publisher must pair
 * UPDATE with ExperienceUpdatePayload, EARNED_XP with ExperienceEarnedPayload and LEVELED_UP with
 * ExperienceLevelledUpPayload.
 */
namespace Zephra.Rewards;

public class ExperienceEventHandler : IEventHandler<ExperienceEvent>
{
    private static ExperienceController Controller => Controllers.Get<ExperienceController>();

    public void Execute(ExperienceEvent e)
    {
        switch (e.Type)
        {
            case ExperienceEventType.UPDATE:
                HandleUpdate(e.Payload);
                break;
            case ExperienceEventType.EARNED_XP:
                HandleEarnedXP(e.Payload);
                break;
            case ExperienceEventType.LEVELED_UP:
                HandleLeveledUp(e.Payload);
                break;
            case ExperienceEventType.UPDATED:
                HandleUpdated(e.Payload);
                break;
        }
    }

    /// <summary>
    /// Execute cannot await, so the load runs detached; a successful one shows itself by an UPDATED
    /// event.
    /// </summary>
    protected virtual void HandleUpdate(IExperiencePayload? payload) => Controller
        .UpdateExperience(((ExperienceUpdatePayload)payload!).ProfileId, CancellationToken.None)
        .Detach("A player's experience could not be asked for");

    protected virtual void HandleEarnedXP(IExperiencePayload? payload) => Controller.EarnedExperience(((ExperienceEarnedPayload)payload!).CurrentXP);

    protected virtual void HandleLeveledUp(IExperiencePayload? payload) =>
        Controller.UserLeveledUp(((ExperienceLevelledUpPayload)payload!).LevelReachedPayload);

    /// <summary>
    /// Ignores the payload, which is null for UPDATED; the controller reads the points from the
    /// model.
    /// </summary>
    protected virtual void HandleUpdated(IExperiencePayload? payload) => Controller.ExperienceUpdated();
}
