using Vyx2.Account;
using Zephra.Creations;
using Zephra.Net;

namespace Vyx2.Creations;

/// <summary>Shows and stores a player's status, which is a creation with a single text.</summary>
public sealed class WAYDViewer : UGCViewer
{
    /// <summary>A posted status cannot be changed, because its hearts and comments refer to its words.</summary>
    protected override bool IsFinal => true;

    public override string GetUgcType() => UGCTypeStrings.WAYD;

    /// <summary>Begins a new status with the text that is in the input field.</summary>
    public void CreateNew() => model = new UGCModel { Elements = [FindOrCreateTextElement().GetModel()!] };

    public WAYDTextElement FindOrCreateTextElement() => elements.OfType<WAYDTextElement>().FirstOrDefault() ?? CreateTextElement();

    /// <summary>Saves a given text as a new status, even if the input field has closed meanwhile.</summary>
    public Task<UgcItem> SaveAsNew(string text, CancellationToken token)
    {
        model = new UGCModel { Elements = [new WAYDTextElementModel { Text = text }] };
        return SaveAsNew(token);
    }

    /// <summary>Saves the status and shows it in the player's profile.</summary>
    public override async Task<UgcItem> SaveAsNew(CancellationToken token)
    {
        var item = await base.SaveAsNew(token);
        await ShowInProfile(item, MyProfile.Instance.Attributes!.WAYD, (mine, id) => mine.SetWAYD(id), token);
        return item;
    }

    /// <summary>Removes the status from the player's profile and deletes it.</summary>
    public static async Task Remove(string id, CancellationToken token)
    {
        await MyProfile.Instance.SaveChange(id, creationId: null, (mine, none) => mine.SetWAYD(none), token);
        if (!await Services.Require<UgcService>().DeleteUgcAsync(MyProfile.Instance.Attributes!.ProfileId!, id, token))
            Log.Warning("A status that no profile shows any more was not deleted.");
    }

    /// <summary>Skips the registration as the scene's viewer, because quests use that to find the creation in the scene.</summary>
    protected override void OnAwake()
    {
    }

    /// <summary>Replaces the document's text by the one that is stored beside it, because only that one has been checked.</summary>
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
