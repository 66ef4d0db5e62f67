namespace Vyx2.Creations;

public sealed class PublishArtbookSequence(UGCViewer viewer) : BasePublishUgcSequence(viewer)
{
    protected override string GetPublishTitleId => "VYX2_ARTBOOKS_PUBLISH";

    protected override string GetPublishInputDefaultId => "VYX2_ARTBOOK_NAME";
}
