using Orvane.Manager;

namespace Orvane.Storyloom;

/// <summary>The script machine: runs instructions until a tap, a wait, a busy command or a pause stops it.</summary>
public sealed class State
{
    public const float AUTO_TAP_INTERVAL = 2.5f;
    const float AFTER_TYPING = 2,
        BEFORE_READING = 1,
        LETTERS_A_SECOND = 7;

    /// <summary>So many instructions without a stop are an endless loop, which would freeze the game.</summary>
    const int MOST_INSTRUCTIONS_IN_A_FRAME = 20_000;

    readonly Programs programs;
    readonly Stack<int> returnPoints = [];
    int programCount;
    float waitCounter;
    float autoTapCounter,
        readingTime;
    bool autoTapCounterReached;
    bool autoTapBeforeSkip;
    bool clicked;
    Func<bool>? isBusy;

    public State(Programs programs, EpisodeLog? log)
    {
        this.programs = programs;
        Log = log;
        Pause = false;
    }

    public EpisodeLog? Log { get; }
    public bool Loaded { get; set; }
    public bool Started { get; set; }

    /// <summary>Waits for a tap, by the player or automatic.</summary>
    public bool Input { get; set; }

    /// <summary>Waits for the player's own tap, although it is skipping.</summary>
    public bool ForceInput { get; set; }
    public bool Skipping { get; private set; }
    public bool SpeedUp { get; set; }
    public bool AutoTap { get; set; }
    public bool Wait { get; set; }

    /// <summary>A message is being typed: the next tap completes it, only the one after that goes on.</summary>
    public bool IsTypeWriter { get; set; }

    public bool ForcedTermination { get; set; }

    /// <summary>A command is busy.</summary>
    public bool Lock { get; set; }

    /// <summary>Stops the script, and the game's time with it.</summary>
    public bool Pause
    {
        get;
        set
        {
            field = value;
            ApplySpeed();
        }
    }

    public void ApplySpeed() =>
        TimeUtil.SetTimeScale(
            Pause ? 0
            : SpeedUp ? StoryloomConstant.SPEED_UP
            : 1
        );

    /// <summary>Of the latest "sub" line; a nested call replaces them.</summary>
    public string[]? SubRoutineArgs { get; private set; }

    public bool End => programCount < 0 || programCount >= programs.Count;

    /// <summary>The line that ran last.</summary>
    public ScriptPlace Place { get; private set; }

    /// <summary>What the player chose, leaving out that skipping taps by itself too.</summary>
    public bool ChosenAutoTap => Skipping ? autoTapBeforeSkip : AutoTap;

    public void Start()
    {
        programCount = programs.TryGetLabel("start", out int address) ? address : 0;
        Started = true;
    }

    /// <param name="time">Scaled seconds since the last frame.</param>
    public void Update(float time, Action onEnd)
    {
        if (!Pause && Pointer.Released && !Pointer.IsOverControl())
            OnClick();
        if (!Loaded || !Started)
            return;
        if (isBusy?.Invoke() == false)
            DisableLock();
        if (!ForcedTermination)
            Exec();
        UpdateAutoTap(time);
        UpdateWait(time);
        if (ForcedTermination || End && !IsStopped)
            onEnd();
        else if (!Lock && !Pause && !Wait)
            AnswerInput();
        clicked = false;
    }

    bool IsStopped => Input || ForceInput || Pause || Wait || Lock;

    public void Exec()
    {
        for (int count = 0; !IsStopped && !End; count++)
        {
            if (count == MOST_INSTRUCTIONS_IN_A_FRAME)
                throw new StoryloomException($"[ScriptVM] {count} instructions ran without a stop");
            var program = programs.Get(programCount);
            Place = program.Place;
            program.Invoke(this, Skipping);
            if (programCount != int.MaxValue)
                programCount++;
        }
    }

    void AnswerInput()
    {
        if (ForceInput)
            ForceInput = !clicked;
        else if (Input && (clicked || AutoTap && autoTapCounterReached))
        {
            autoTapCounterReached = false;
            if (IsTypeWriter)
                IsTypeWriter = false;
            else
            {
                MediaManager.I.PlaySE("se_select");
                Input = false;
            }
        }
    }

    void UpdateAutoTap(float time)
    {
        readingTime -= time;
        if (!AutoTap || !Input || Wait || Pause)
            return;
        // A long line is typed to its end, and can be read.
        float left = Skipping ? 0 : MathF.Max(IsTypeWriter ? AFTER_TYPING : 0, readingTime);
        autoTapCounter = MathF.Max(left, autoTapCounter - time);
        autoTapCounterReached |= autoTapCounter == 0;
    }

    void UpdateWait(float time)
    {
        if (Wait && (waitCounter -= time) <= 0)
            StopWaitCounter();
    }

    /// <summary>In auto mode a message stays as long as it takes to look there and read it.</summary>
    public void BeginReading(int letters) => readingTime = BEFORE_READING + letters / LETTERS_A_SECOND;

    public void OnClick() => clicked = true;

    public void EnableUserInput()
    {
        Input = true;
        autoTapCounterReached = false;
        autoTapCounter = Skipping ? 0 : AUTO_TAP_INTERVAL;
    }

    public void EnableWait(float time)
    {
        if (Wait || Pause)
            return;
        Wait = true;
        waitCounter += time;
    }

    public void StopWaitCounter() => (Wait, waitCounter) = (false, 0);

    public void EnableAutoTap() => AutoTap |= !Pause;

    public void DisableAutoTap() => AutoTap &= Pause;

    public void EnableSkipAll()
    {
        if (Pause)
            return;
        autoTapBeforeSkip = ChosenAutoTap;
        Skipping = AutoTap = true;
        Input = false;
        StopWaitCounter();
    }

    /// <summary>Gives back what the player had chosen before; the line on the screen gets its full time.</summary>
    public void DisableSkipAll()
    {
        if (Pause)
            return;
        (AutoTap, Skipping) = (ChosenAutoTap, false);
        (autoTapCounter, autoTapCounterReached) = (AUTO_TAP_INTERVAL, false);
    }

    public void EnableLock() => Lock = true;

    public void DisableLock() => (Lock, isBusy) = (false, null);

    /// <summary>
    /// How commands wait. The machine asks once a frame, so the lock opens however the work ends: completed, skipped, killed, or
    /// destroyed with its object.
    /// </summary>
    public void LockWhile(Func<bool> isBusy)
    {
        if (isBusy())
            (Lock, this.isBusy) = (true, isBusy);
    }

    public void EnqueueLog(string text) => Log?.Enqueue(text);

    public bool RelativeJump(int relation)
    {
        programCount += relation;
        return !End;
    }

    /// <summary>Stops one short of the label: the step that follows every instruction lands on it.</summary>
    public void Goto(string labelName) =>
        programCount = programs.TryGetLabel(labelName, out int address)
            ? address - 1
            : throw new StoryloomException($"label not found. '{labelName}'");

    public void Gosub(string functionName, string[] args)
    {
        SubRoutineArgs = args;
        returnPoints.Push(programCount);
        Goto(functionName);
    }

    public void Return()
    {
        if (!returnPoints.TryPop(out int address))
            throw new StoryloomException("[SubRoutineError] return point stack is empty.");
        programCount = address;
        SubRoutineArgs = null;
    }

    public void Exit() => programCount = int.MaxValue;
}
