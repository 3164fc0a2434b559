namespace KestromPlatform.Lumeth.Template;

/// <summary>Looks for something among the ancestors of a node, itself excluded.</summary>
public static class Extensions
{
    public static IEnumerable<Node> TraverseParents(this Node transform)
    {
        for (var node = transform.Parent; node != null; node = node.Parent) yield return node;
    }

    public static Node? FindParentRecursive(this Node transform, string name) => transform.TraverseParents().FirstOrDefault(node => node.Name == name);
    public static T? GetComponentInParentRecursive<T>(this Node transform) where T : class => transform.Parent?.Above<T>();
}
