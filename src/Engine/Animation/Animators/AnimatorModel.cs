namespace Engine;

/// <summary>A named state: which clip it plays, how fast, whether again and again, and what follows it.</summary>
public sealed class AnimatorState
{
    public string Name = "";
    public Clip? Clip;
    public float Speed = 1;
    public bool IsLoop;

    /// <summary>Entered when this one has played; none stays at its last picture.</summary>
    public string Next = "";

    internal int Hash,
        LayerHash;
}

/// <summary>
/// The states of an animator and what leads to them. The first state is the entry. A trigger leads to the state of its own
/// name unless told otherwise.
/// <code>new AnimatorModel().State("Idle", idle, isLoop: true).State("In", slideIn).State("Hit", hit, next: "Idle").Bool("Active", "On", "Off")</code>
/// </summary>
public sealed class AnimatorModel : Asset
{
    internal sealed class Lead
    {
        public string Name = "",
            State = "",
            Otherwise = "";
    }

    [Serialized]
    List<AnimatorState> states = [];

    [Serialized]
    List<Lead> triggers = [],
        bools = [];

    public IReadOnlyList<AnimatorState> States => states;
    public IEnumerable<Clip> Clips => states.Select(state => state.Clip).OfType<Clip>().Distinct();
    internal AnimatorState? Entry => states.Count > 0 ? states[0] : null;

    public AnimatorModel State(string name, Clip? clip = null, bool isLoop = false, string next = "", float speed = 1)
    {
        states.Add(
            new AnimatorState
            {
                Name = name,
                Clip = clip,
                IsLoop = isLoop,
                Next = next,
                Speed = speed,
            }
        );
        return this;
    }

    public AnimatorModel Trigger(string name, string state)
    {
        triggers.Add(new Lead { Name = name, State = state });
        return this;
    }

    /// <summary>A switch between two states.</summary>
    public AnimatorModel Bool(string name, string whenTrue, string whenFalse)
    {
        bools.Add(
            new Lead
            {
                Name = name,
                State = whenTrue,
                Otherwise = whenFalse,
            }
        );
        return this;
    }

    internal AnimatorState? Find(string name)
    {
        foreach (var state in states)
            if (state.Name == name)
                return state;
        return null;
    }

    /// <summary>By the hash of the name alone or of "Base Layer." and the name.</summary>
    internal AnimatorState? Find(int hash)
    {
        foreach (var state in states)
        {
            if (state.Hash == 0)
                (state.Hash, state.LayerHash) = (Animator.Hash(state.Name), Animator.Hash(Animator.LAYER + state.Name));
            if (state.Hash == hash || state.LayerHash == hash)
                return state;
        }
        return null;
    }

    internal AnimatorState? Triggered(string name) => Find(triggers.Find(one => one.Name == name)?.State ?? name);

    internal bool HasBool(string name) => bools.Exists(one => one.Name == name);

    internal AnimatorState? Chosen(string name, bool value) =>
        bools.Find(one => one.Name == name) is { } lead ? Find(value ? lead.State : lead.Otherwise) : null;
}
