namespace Zephra.UI;

/// <summary>Copies a template that is at hand and belongs to someone else.</summary>
public sealed class TemplateRendererFactory(SceneObject? template, Transform container) : IItemRendererFactory
{
    public IItemRenderer CreateInstance()
    {
        if (template is null)
            throw new NullReferenceException("Item Renderer Template is null. Forgot to call LoadTemplate(..)?");

        var instance = template.Instantiate(container);
        if (instance.Get<IItemRenderer>() is { } renderer)
            return renderer;

        instance.Destroy();
        throw new NullReferenceException($"Item Renderer Template {template.Name} doesn't contain an IItemRenderer component");
    }

    public void Dispose()
    {
    }
}
