namespace Game.GlobalComponent.Qwest;

/// <summary>Makes the list of quests out of the tree below its first child.</summary>
public sealed class QwestMaker : Component
{
    /// <summary>Each quest once, before those that follow it. Nothing, and a word in the log, if the tree is incomplete.</summary>
    public List<Qwest> Rebuild()
    {
        List<Qwest> qwests = [];
        if (Object.FindAbove<GameEventManager>() == null) World.Log.Error("GameEventManager not found", Object);
        else if (Object.Children.Count == 0) World.Log.Error("QwestContainer not found", Object);
        else AddAllBelow(Object.Children[0], qwests, parent: null);
        return qwests;
    }

    public void QwestNodeBypass(List<Qwest> qwests, QwestNode qwestNode, Qwest qwest) => AddAllBelow(qwestNode.Object, qwests, qwest);

    void AddAllBelow(SceneObject place, List<Qwest> qwests, Qwest? parent)
    {
        foreach (var child in place.Children)
        {
            if (!child.IsActive || child.Find<QwestNode>() is not { } node) continue;
            var quest = node.ToPo();
            (quest.Name, quest.ParentQwest) = (child.Name, parent);
            qwests.Add(quest);
            parent?.QwestTree.Add(quest);
            QwestNodeBypass(qwests, node, quest);
        }
    }
}
