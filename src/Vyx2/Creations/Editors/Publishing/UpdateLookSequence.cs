using Zephra.Creations;
using Zephra.Shops;

namespace Vyx2.Creations;

/// <summary>Takes the place of an editor for a published look, of which only the title and the privacy can still be changed.</summary>
public sealed class UpdateLookSequence(PGCDownloadingInfoBase ugcInfo) : UpdateUGCSequenceBase
{
    protected override VIPGatingEventType DailyLimitVIPGatingEventType => VIPGatingEventType.PUBLISH_LOOK_DAILY_LIMIT;

    public Task Run(CancellationToken token) =>
        Run(new UGCItemGraphData { Id = ugcInfo.Id, Title = ugcInfo.Title, Owner = ugcInfo.Owner, Type = ugcInfo.Type, PrivacyStatus = ugcInfo.PrivacyStatus }, token);
}
