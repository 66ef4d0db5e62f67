using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Shows and stores a player's status, a creation of one text.</summary>
public sealed class WAYDViewer : UGCViewer
{
    /// <summary>Hearts and comments belong to the words that were posted.</summary>
    protected override bool IsFinal => true;

    public override string GetUgcType() => UGCTypeStrings.WAYD;

    /// <summary>Begins a new status with the text that is shown.</summary>
    public void CreateNew() => model = new UGCModel { Elements = [FindOrCreateTextElement().GetModel()!] };

    public WAYDTextElement FindOrCreateTextElement() => elements.OfType<WAYDTextElement>().FirstOrDefault() ?? CreateTextElement();

    /// <summary>Saves exactly this text. The field's own does not reach the document when it is set without the player typing.</summary>
    public Task<UgcItem> SaveAsNew(string text, CancellationToken token)
    {
        CreateNew();
        FindOrCreateTextElement().GetTextModel()!.Text = text;
        return SaveAsNew(token);
    }

    /// <summary>Also makes it the one that the player's profile shows.</summary>
    public override async Task<UgcItem> SaveAsNew(CancellationToken token)
    {
        var item = await base.SaveAsNew(token);
        await MyProfile.Instance.SaveChange(MyProfile.Instance.Attributes!.WAYD, item.Id, (mine, id) => mine.SetWAYD(id), token);
        return item;
    }

    /// <summary>Leaves the player without a status.</summary>
    public static async Task Remove(string id, CancellationToken token)
    {
        await MyProfile.Instance.SaveChange(id, creationId: null, (mine, none) => mine.SetWAYD(none), token);
        if (!await Services.Require<UgcService>().DeleteUgcAsync(MyProfile.Instance.Attributes!.ProfileId!, id, token))
            Log.Warning("A status that no profile shows any more was not deleted.");
    }

    /// <summary>Quests look for the viewer of the scene, which a status is not.</summary>
    protected override void OnAwake()
    {
    }

    /// <summary>Only the text beside the document has been through the filter, whatever the document says of its place.</summary>
    protected override void UpdateModelTexts(UGCModel model, string?[] texts) => model.Elements = [new WAYDTextElementModel { Text = texts.FirstOrDefault() }];

    protected override async Task PopulateFromModel(CancellationToken token)
    {
        if (model!.Elements?.FindLast(element => element.Type == UGCElementType.WAYDText) is { } text)
            await FindOrCreateTextElement().SetModel(text);
    }

    private WAYDTextElement CreateTextElement()
    {
        var element = this.GetOrAdd<WAYDTextElement>();
        element.Setup();
        elements.Add(element);
        return element;
    }
}
