/*
 * Runs the base publishing sequence with the artbook's own unowned-items selector and question
 * title.
 */
using Vyx2.Shops;

namespace Vyx2.Creations;

public sealed class PublishArtbookSequence(UGCViewer viewer) : BasePublishUgcSequence(viewer, new ArtbookUnownedItemsSelectorController())
{
    protected override string GetUnownedTitleId => "VYX2_ARTBOOK_LOOKSGREAT";
}
