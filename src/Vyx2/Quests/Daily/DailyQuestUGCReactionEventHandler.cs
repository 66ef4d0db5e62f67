using Vyx2.Creations;

namespace Vyx2.Quests;

/// <summary>Some goals ask for hearts.</summary>
public sealed class DailyQuestUGCReactionEventHandler : IEventHandler<LoveItEvent>
{
    public void Execute(LoveItEvent e)
    {
        var type = e.UgcType switch
        {
            "Looks" => DailyQuestId.RandomDailyLikeLook,
            "WAYD" => DailyQuestId.RandomDailyLikeStatus,
            "MyHome" => DailyQuestId.RandomDailyLikeHome,
            "ArtBooks" => DailyQuestId.RandomDailyLikeArtbook,
            "Movies" => DailyQuestId.RandomDailyLikeMovie,
            _ => null,
        };
        if (type is not null)
            EventBus.Instance.Publish(new DailyQuestClientProgressEvent(type));
    }
}
