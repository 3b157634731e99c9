using System.Text.Json;
using RooftopRedline.Engine.Ui;

namespace Game.DialogSystem;

/// <summary>
/// Lets people speak, one dialog after the other, while the game stands still. A dialog waits until the hero has his feet on the ground again.
/// </summary>
public sealed class DialogManager : Component
{
    public List<Dialog> Dialogs = [];
    public required Text DialogText, ActorText;
    public required PanelAnimator DialogPanel;
    public required MenuPanelManager MenuManager;

    /// <summary>The last word is said, and time still stands.</summary>
    public Action? Ended;

    /// <summary>There is something to be seen before the first word.</summary>
    public Func<bool>? Hush;

    static readonly PerWorld<DialogManager?> instance = new();

    readonly List<Dialog> dialogsStash = [];        // the first one is shown, or waits for a good moment
    readonly Standstill halt = new();
    PanelAnimator? panelBeforeDialog;
    bool finishTyping, nextLeprica, replicaFinished;
    Vector3 calledAt;                               // where he was as the last one came in

    public static DialogManager Instance => instance.Living ?? throw new InvalidOperationException("DialogController is not initialized");

    /// <summary>Somebody wants to speak and waits for the hero.</summary>
    public static bool IsHoldingBack => instance.Living is { currentDialog: null, dialogsStash.Count: > 0 };

    /// <summary>Who calls him on his way, and waits until he has a moment for it.</summary>
    public static Dialog? Call => IsHoldingBack && instance.Value!.dialogsStash[0] is { CanWait: true } call ? call : null;

    /// <summary>It speaks, or will in a moment.</summary>
    public static bool IsBusy => instance.Living is { dialogsStash.Count: > 0 };

    public static bool IsSpeaking => instance.Living is { currentDialog: not null };

    public bool IsHushed => Hush?.Invoke() == true;

    public Dialog? currentDialog { get; private set; }
    public int indexLeprica { get; private set; }

    protected override void Created() => instance.Value = this;

    // ---- what comes in -------------------------------------------------------------------------------------------------

    public void StartDialog(string jsonFileText)
    {
        try
        {
            if (VantorSerializier.JSONDeserialize<Dialog>(jsonFileText) is { } dialog) StartDialog(dialog);
        }
        catch (JsonException slip)
        {
            World.Log.Error($"This is no dialog: {jsonFileText}. {slip.Message}", Object);
        }
    }

    public void StartDialog(int dialogIndexInList) => StartDialog(Dialogs[dialogIndexInList]);

    /// <summary>Empty lines would never end, so they aren't said. A call that he hasn't taken by now is old.</summary>
    public void StartDialog(Dialog dialog)
    {
        if (!dialog.HasWords || dialogsStash.Exists(waiting => waiting.DialogName == dialog.DialogName)) return;
        dialogsStash.RemoveAll(waiting => waiting.CanWait && waiting != currentDialog);
        dialogsStash.Add(dialog);
        calledAt = Here;
        if (dialogsStash.Count == 1) BeginWhenPossible();
    }

    /// <summary>They have waited for him until their words weren't true any more.</summary>
    public static void Withdraw(params IEnumerable<string> jsonFileTexts)
    {
        if (!IsHoldingBack) return;
        foreach (string text in jsonFileTexts)
            if (text.Length > Qwest.MinCharDialogLength && VantorSerializier.JSONDeserialize<Dialog>(text) is { } late)
                instance.Value!.dialogsStash.RemoveAll(waiting => waiting.DialogName == late.DialogName);
    }

    static Vector3 Here => PlayerInteractionsManager.Instance?.GetPlayerPosition() ?? default;

    void BeginWhenPossible()
    {
        const float gone = 60;                      // metres: nobody asks him for the view in the hospital
        if (!IsActive || !IsHoldingBack || !GoodMoment.IsNow) return;
        if (Call != null && Vector3.Distance(calledAt, Here) > gone) dialogsStash.Clear();
        else if (dialogsStash[0].SendsOn && HasGoneOn) dialogsStash.RemoveAt(0);
        else if (Call == null || GoodMoment.IsForCall) StartRoutine(Type(dialogsStash[0]));
    }

    /// <summary>He has more than half of the way behind him.</summary>
    bool HasGoneOn => QuestGoal.Place is { Position: var goal } && Vector3.Distance(Here, goal) < Vector3.Distance(calledAt, goal) / 2;

    protected override void Frame()
    {
        halt.Keep();
        BeginWhenPossible();
    }

    // ---- what is said --------------------------------------------------------------------------------------------------

    /// <summary>The player has pressed: the whole line first, then the next one.</summary>
    public void Continue()
    {
        if (replicaFinished) nextLeprica = true;
        else finishTyping = true;
    }

    IEnumerator<Wait> Type(Dialog dialog)
    {
        currentDialog = dialog;
        Pause(true);
        panelBeforeDialog = MenuManager.GetCurrentPanel();
        MenuManager.OpenPanel(DialogPanel);
        for (indexLeprica = 0; indexLeprica < dialog.Replics.Length; indexLeprica++)
        {
            if (dialog.Replics[indexLeprica] is not { Replica: { Length: > 0 } words } line) continue;
            ActorText.Value = line.Actor ?? "";
            (replicaFinished, finishTyping, nextLeprica) = (false, false, false);
            for (float letters = 1; letters < words.Length + 1 && !finishTyping; letters += Clock.RealPictures)
            {
                DialogText.Value = words[..(int)letters];
                replicaFinished = (int)letters == words.Length;
                do yield return Wait.EndOfFrame;
                while (IsHushed);
            }
            DialogText.Value = words;
            replicaFinished = true;
            while (!nextLeprica) yield return Wait.EndOfFrame;
        }
        ExitFromDialog();
    }

    /// <summary>Also in the middle of it, for whoever has heard enough.</summary>
    public void ExitFromDialog()
    {
        if (currentDialog == null) return;
        Ended.Raise();
        MenuManager.OpenPanel(panelBeforeDialog);
        DialogText.Value = "";
        Pause(false);
        PlayerManager.Instance?.Player.CatchBreath();       // he stood there for as long as somebody spoke, though no time went by
        StopRoutines();
        dialogsStash.Remove(currentDialog);
        currentDialog = null;
        BeginWhenPossible();
    }

    public void Pause(bool pause) => halt.Set(pause);
}
